/*
 * Feeds small tables, written as text, to TableRecords.Read and compares the records that come
 * out. The tests pin down the shorthands of the notation: defaults in headings, stars, ranges,
 * names in braces and columns that copy others. Read unpacks the first table of a result for them,
 * while the last test runs through whole results and expects a TextMistake.
 */
using Mossbell.Builder;
using Mossbell.Game;

namespace Mossbell.Tests;

public class TableRecordsTests
{
    /// <summary>
    /// Takes only the first table that the text yields. Each record is unboxed to T, so T must be
    /// exactly the struct that belongs to the path, or the cast throws.
    /// </summary>
    static T[] Read<T>(string path, string text) where T : struct => [.. TableRecords.Read(path, text).First().Rows.Select(static r => (T)r.Record)];

    [Fact]
    public void Empty_cells_mean_what_the_record_says()
    {
        var person = Read<CCharacterData.SCharacterData>("Binary/Character/CharacterData.table", """
            mCHARACTER_ID | mVitality=5 | mLocateId | mIconAtlasName
            1             |             |           |
            """)[0];
        // The 5 comes from the heading. What an empty cell means depends on the field: mLocateId
        // becomes -1 and the text null. Fields without a column get their default too, as
        // mModelResourceId with -1 and mCharacterVoice with 0 show.
        Assert.Equal((5, -1, -1, null, 0), (person.mVitality, person.mLocateId, person.mModelResourceId, person.mIconAtlasName, person.mCharacterVoice));
    }

    [Fact]
    public void A_star_stands_for_all_members_that_have_no_row_yet()
    {
        var types = Read<CCharacterTypeEnum.SCharacterTypeEnum>("Binary/Character/CharacterTypeEnum.table", """
            mCHARACTER_TYPE | mOffset
            NOT_TAKE_LOVE   | 7
            *               | 1
            """);
        // The row written out comes first with its value 1; the star then adds 0 and 2 in
        // ascending order and leaves 1 alone.
        Assert.Equal([(1, 7), (0, 1), (2, 1)], types.Select(static t => ((int)t.mCHARACTER_TYPE, t.mOffset)));
    }

    [Fact]
    public void Two_dots_count_keys_columns_and_what_stands_below_them()
    {
        var people = Read<CCharacterData.SCharacterData>("Binary/Character/CharacterData.table", """
            mCHARACTER_ID | mLocateId=mCHARACTER_ID | mVillagersSkillId3..5 | mVitality
            2             | -1                      | 7                     | 1
            1..3          |                         | 41..42                | 2
            """);
        // Key 2 has its own row, so 1..3 yields only 1 and 3. An empty mLocateId copies the key,
        // whereas the written -1 stays. Over the three skill columns 41..42 counts to 42 and then
        // stays there, and a plain 7 fills all three.
        Assert.Equal([(2, -1, 7, 7, 7, 1), (1, 1, 41, 42, 42, 2), (3, 3, 41, 42, 42, 2)],
            people.Select(static p => (p.mCHARACTER_ID, p.mLocateId, p.mVillagersSkillId3, p.mVillagersSkillId4, p.mVillagersSkillId5, p.mVitality)));
    }

    [Fact]
    public void Names_go_along_with_the_rows_of_a_range()
    {
        var motions = Read<CMonsterMotionResourceData.SMonsterMotionResourceData>("Binary/Monster/MonsterMotionResourceData.table", """
            mMONSTER_MOTION_RESOURCE_ID | mResourcePath
            2                           | {as it is}
            1..3                        | Hop/{idle,move,hurt}
            4..5                        | Hop_{8..9}
            6..7                        | {MONSTER_ACTION.UNIQUE_02}/Hop
            """);
        // Key 2 is taken, yet it uses up its name: key 3 gets hurt and not move. Braces without a
        // list or range stay as they are written, and an enum member in braces counts on to the
        // next members, here from UNIQUE_02 to UNIQUE_03.
        Assert.Equal(["{as it is}", "Hop/idle", "Hop/hurt", "Hop_8", "Hop_9", "UNIQUE_02/Hop", "UNIQUE_03/Hop"], motions.Select(static m => m.mResourcePath));
    }

    [Fact]
    public void A_column_repeats_another_where_it_has_nothing_of_its_own()
    {
        var names = Read<CItemNameText.SItemNameText>("Binary/Text/ItemNameText.table", """
            mITEM_NAME_ID | mArticle_jp="" | mItemName_jp | mPlural_jp=mItemName_jp | mArticle_en | mItemName_en | mPlural_en
            1             |                | まる石       |                         | a           | Stone        | Stones
            2             |                | 石           | 石ころ                  | a           | Pebble       | Pebbles
            """);
        // Row 1 has no plural and repeats its name; row 2 keeps its own. The first table holds the
        // columns ending in _jp, whose fields carry no such ending.
        Assert.Equal([("まる石", "まる石"), ("石", "石ころ")], names.Select(static n => (n.mItemName, n.mPlural)));

        var pages = Read<CTutorialData.STutorialData>("Binary/Tutorial/TutorialData.table", """
            mTUTORIAL_TYPE    | mNum | mImagePath | mImagePathEn=mImagePath
            TUTORIAL_WORLD_01 |      | Egg        |
            TUTORIAL_WORLD_01 | 1    |            |
            """);
        // The second page has no mImagePath to repeat, so it stays null and does not inherit Egg
        // from the row above.
        Assert.Equal(["Egg", null], pages.Select(static p => p.mImagePathEn));
    }

    /// <summary>
    /// Each case gives a path without its ending, the text and how the message must begin. Count()
    /// walks through the result, so that mistakes found only while rows are read come up as well.
    /// In the case with 1..3, three keys meet two names, which is an error, unlike the shorter
    /// number range over columns above.
    /// </summary>
    [Theory]
    [InlineData("Binary/Town/MapData", "mMAP_ID", "The game looks for this table in Binary/Common.")]
    [InlineData("Binary/Common/NutData", "mNUT_ID", "The game has no table CNutData.")]
    [InlineData("Binary/Common/MapData", "mMAP_ID | mSize", "SMapData has no column mSize.")]
    [InlineData("Binary/Common/MapData", "mMAP_ID | mCategory | mCategory", "The column mCategory is there twice.")]
    [InlineData("Binary/Common/MapData", "mMAP_ID\n1\n1", "The key 1 is there twice.")]
    [InlineData("Binary/Common/MapData", "mMAP_ID | mCategory\n1..3 | {MAP_TOWN,MAP_WORLD}", "There are more rows than the 2 of {MAP_TOWN,MAP_WORLD}.")]
    [InlineData("Binary/Common/MapData", "mMAP_ID | mCategory\n1 | MAP_MOON", "mCategory: \"MAP_MOON\" is none of")]
    [InlineData("Binary/Text/TownNameText", "mTOWN_NAME_ID | mTownName_jp\n1 | 町", "The table needs mTownName in both languages.")]
    [InlineData("Binary/Text/TownNameText", "mTOWN_NAME_ID | mTownName_jp | mTownName_en\n1 | 町 |", "mTownName_en is missing.")]
    public void Mistakes_are_told(string path, string text, string mistake) =>
        Assert.StartsWith(mistake, Assert.Throws<TextMistake>(() => TableRecords.Read(path + ".table", text).Count()).Bare);
}
