/*
 * Exercises the checks of the town's buildings, the player's house, maps, lands, sounds and links.
 * Each test gives a check only the tables that its rules read and compares the complete list of
 * messages in order. Rows without a message matter as much as the others, since they show which
 * empty cells are allowed. A message about a whole table stands at the number 1 of its header.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

/// <summary>The town, its houses, the places and lands.</summary>
public class TownCheckTests
{
    [Fact]
    public void Buildings_rise_level_by_level_and_have_their_places()
    {
        // HOME must have a camera and WORLD may go without. POST takes the place 1 that CARPENTER
        // already has, while GATE names none and passes. The buildings 1 and 2 point to each
        // other: from level 1 to 2 is right, from 2 back to 1 is not.
        var mistakes = Checking.Mistakes<TownCheck>(
            ("Town/TownData", """
                mTOWN_AREA | mTownResourceId
                HOME       |
                WORLD      |
                """),
            ("Town/TownBuildingAnchorData", """
                mBUILDING_ANCHOR_ID | mBuildingCategory | mNeedTownProgress
                1                   | CARPENTER         |
                2                   | VILLAGER          | TOWN_PROGRESS_02
                """),
            ("Town/TownBuildingCategoryData", """
                mBUILDING_CATEGORY | mBuildingAnchorId
                CARPENTER          | 1
                POST               | 1
                GATE               |
                """),
            ("Town/TownBuildingLevelData", """
                mTOWN_BUILDING_LEVEL_ID
                1
                """),
            ("Town/TownBuildingData", """
                mBUILDING_ID | mBuildingCategory | mBuildingLv | mNextBuildingId | mCatalogNumber | mDevDwarf
                1            | VILLAGER          | 1           | 2               |                |
                2            | VILLAGER          | 2           | 1               | 1              | 11
                """));

        // One villager place is there and twelve are needed, which concerns the whole table.
        // Building 2 gathers four messages: its next building, the level row 2 that isn't there, a
        // catalog number without a description, and 11 as the apprentice where ten is the highest.
        Assert.Equal([
            "TownData 2: HOME needs its camera.",
            "TownBuildingAnchorData 3: The town grows from the first stage to the third.",
            "TownBuildingAnchorData 1: The town needs 12 places for villager houses.",
            "TownBuildingCategoryData 3: POST needs its own place.",
            "TownBuildingData 3: The building 1 isn't its next level.",
            "TownBuildingData 3: TownBuildingLevelData has no row 2.",
            "TownBuildingData 3: The picture book needs its description.",
            "TownBuildingData 3: The carpenter has ten apprentices.",
        ], mistakes);
    }

    /// <summary>
    /// Home 2 should lead to 3 but names 4. It also gets its first upper room at level 2, where no
    /// new room may open. Home 1 names no building and passes, so only a building that is named
    /// must be the player's. The camera range 3 lies just above the highest size, 2.
    /// </summary>
    [Fact]
    public void The_players_house_grows_in_order() =>
        Assert.Equal(["HomeData 3: The next level has the next number.", "HomeData 3: The building 1 is no house of the player's.", "HomeData 3: A new room opens at the levels 4 and 7, which come with its papers.", "HomeRoomResourceData 2: A room is small, medium or large: 0, 1 or 2."], Checking.Mistakes<HomeCheck>(
            ("Home/HomeData", """
                mHOME_ID | mBuildingId | mNextHomeId | mResourceId1F | mResourceId2F
                1        |             | 2           | 1             |
                2        | 1           | 4           | 1             | 1
                """),
            ("Home/HomeRoomResourceData", """
                mHOME_ROOM_RESOURCE_ID | mRoomCameraRangeId
                1                      | 3
                """),
            ("Town/TownBuildingData", """
                mBUILDING_ID | mBuildingCategory
                1            | VILLAGER
                """)));

    /// <summary>
    /// The maps 0 to 8 have fixed meanings, and two of them are given. Map 1 is a field, so it
    /// fails as the town and also lacks a stage; the world map 0 needs none.
    /// </summary>
    [Fact]
    public void The_first_maps_are_what_code_takes_them_for() =>
        Assert.Equal(["MapData 1: The first 9 maps must be there.", "MapData 3: The map 1 must be of the category MAP_TOWN.", "MapData 3: It needs the stage that it shows."], Checking.Mistakes<MapCheck>(("Common/MapData", """
            mMAP_ID | mCategory
            0       | MAP_WORLD
            1       | MAP_FIELD
            """)));

    /// <summary>
    /// Land 2 fails twice: it is a town with a number other than 901, and its connection to land 1
    /// has no text. The row 901 shows the allowed case.
    /// </summary>
    [Fact]
    public void Lands_that_hatch_have_an_egg_to_tell_of() =>
        Assert.Equal(["WorldLandData 2: It hatches: the egg needs a name and a description, and the land its own.", "WorldLandData 3: The town's land is 901.", "WorldLandData 3: A new connection is told to the player and needs its text."], Checking.Mistakes<LandCheck>(("World/WorldLandData", """
            mLAND_ID | mLandCategory | mConnectLandId1
            1        | FIELD         |
            2        | MYTOWN        | 1
            901      | MYTOWN        |
            """)));

    /// <summary>
    /// A scene must load sounds at all, and it must be the right one: the enter sound names MYTOWN,
    /// but the title needs it earlier. The entry for no sound has neither resource nor scene and
    /// passes.
    /// </summary>
    [Fact]
    public void A_sound_needs_a_scene_that_loads_it() =>
        Assert.Equal(["CommonSoundDefine 3: The scene TITLE loads no sounds.", "CommonSoundDefine 4: The title plays it, so SET_UP must load it."], Checking.Mistakes<SoundCheck>(("Sound/CommonSoundDefine", """
            mCOMMON_SOUND_ENUM   | mSeResourceID | mScene
            COMMON_SE_SOUND_NONE |               |
            COMMON_SE_CANCEL     | 1             | TITLE
            COMMON_SE_ENTER_01   | 1             | MYTOWN
            """)));

    /// <summary>
    /// Both language columns are read, and the message quotes the address that fails. The https
    /// address in the same row draws none.
    /// </summary>
    [Fact]
    public void Links_lead_to_safe_addresses() =>
        Assert.Equal(["LinkUrl 2: javascript:alert(1) is no https address."], Checking.Mistakes<LinkCheck>(("Common/LinkUrl", """
            mLINK_ENUM | mText               | mTextEn
            INFO_SITE  | https://example.org | javascript:alert(1)
            """)));
}
