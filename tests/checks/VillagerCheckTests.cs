/*
 * Covers the checks of villagers: their data and lines, the rows of their animations, affection
 * with its rewards and gifts, and their skills. The tables refer to each other by number, so a
 * test often gives several, and a message can stand in a table that the faulty row only points to.
 * Most tests compare the complete list. The one for companions picks out single messages, because
 * its bare row draws many.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

/// <summary>Characters, what they say and do, and their affection.</summary>
public class VillagerCheckTests
{
    /// <summary>
    /// Character 1 has a line with no limits of story or event and passes. Character 2 has one that
    /// begins at story 5 and another without limits but of priority 2, which doesn't count as a
    /// line for any time. Character 3 names no talk and so needs no line; it fails for the voice 4,
    /// the height 0 and a species without a row. The -1 in the header fills the empty event cells.
    /// </summary>
    [Fact]
    public void Whoever_talks_always_has_something_to_say() =>
        Assert.Equal(["CharacterData 3: It needs a line that it can say at any time of the story.", "CharacterData 4: There are the voices 0 to 3.", "CharacterData 4: It needs a height and a diameter to be touched.", "CharacterData 4: The species ELF has no name."],
            Checking.Mistakes<CharacterCheck>(
                ("Character/CharacterData", """
                    mCHARACTER_ID | mCharacterVoice | mCharacterType | mCharacterSpecies | mCharacterHeight | mCharacterDiameter | mCharacterTalkId
                    1             | 0               | NOT_LOVE       | FAUN              | 1                | 1                  | 1
                    2             | 0               | NOT_LOVE       | FAUN              | 1                | 1                  | 1
                    3             | 4               | NOT_LOVE       | ELF               | 0                | 1                  |
                    """),
                ("Character/CharacterSpeciesEnum", """
                    mCHARACTER_SPECIES | mCaracterSpeciesNameId
                    FAUN               | 1
                    """),
                ("Character/CharacterTalkData", """
                    mCHARACTER_TALK_ID | mCommonTalkFile
                    1                  | Event/Talk
                    """),
                ("Text/CharacterMessageText", """
                    mCHARACTER_MESSAGE_ID | mTextPriority | mStoryMin | mEventMin=-1 | mStoryMax | mEventNax=-1 | mCharacterId | mText_jp | mText_en
                    0                     | 1             |           |              |           |              | 1            | やあ     | Hello
                    1                     | 0             | 5         | 10           |           |              | 2            | あとで   | Later
                    2                     | 2             |           |              |           |              | 2            | 新居だ   | A new home
                    """)));

    [Fact]
    public void Whoever_comes_along_has_vitality_words_and_skills()
    {
        // The row gives a height, a diameter and one skill but no column for vitality, so the cell
        // counts as empty.
        var mistakes = Checking.Mistakes<CharacterCheck>(("Character/CharacterData", """
            mCHARACTER_ID | mCharacterType  | mCharacterHeight | mCharacterDiameter | mVillagersSkillId1
            1             | TAKE_FIELD_LOVE | 1                | 1                  | 1
            """));
        Assert.Contains("CharacterData 2: Without vitality it can't come along.", mistakes);
        // The messages for the affection levels are counted, not compared word by word. A change
        // in the number of levels or of skills for each of them changes the 18.
        Assert.Equal(18, mistakes.Count(static m => m.Contains("needs a skill at the affection level")));
    }

    /// <summary>
    /// The model's rows start at mCharacterActionIndex, here 0, and 31 must follow one another. The
    /// time table holds row 0 alone, so 31 - 1 = 30 are missing. The message stands at the model's
    /// row and names the character that uses it. The model of character 3 has no index and isn't
    /// counted.
    /// </summary>
    [Fact]
    public void A_model_has_a_row_for_each_action() =>
        Assert.Equal(["CommonModelResourceData 2: The character 2 needs 31 rows of actions from 0 on; 30 are missing."], Checking.Mistakes<CharacterActionCheck>(
            ("Character/CharacterData", """
                mCHARACTER_ID | mModelResourceId
                2             | 1
                3             | 2
                """),
            ("Character/CharacterActionEnum", """
                mCHARACTER_ACTION
                *
                """),
            ("Character/CharacterActionTimeData", """
                mCHARACTER_ACTION_TIME_ID
                0
                """),
            ("Common/CommonModelResourceData", """
                mCOMMON_MODEL_RESOURCE_ID | mCharacterActionIndex
                1                         | 0
                2                         |
                """)));

    [Fact]
    public void Affection_rises_step_by_step_and_is_answered()
    {
        // Level 1 breaks three rules: its name is 7 instead of 1, it takes 0 points, and it opens
        // in chapter 1 although level 0 waits for chapter 2. Row order matters for the last one,
        // since each level is held against an earlier one.
        var mistakes = Checking.Mistakes<AffectionCheck>(
            ("Character/CharacterLovelityData", """
                mLOVELITY_TYPE_ID | mLovelityNeedExp | mLovelityNameID | mChapterId
                0                 | 100              | 0               | CHAPTER_02
                1                 | 0                | 7               | CHAPTER_01
                """),
            ("Character/CharacterData", """
                mCHARACTER_ID | mLovelityRewardId
                1             | 0
                2             | 1
                """),
            ("Character/CharacterLovelityRewardData", """
                mLOVELITY_REWARD_ID | mLovelityTypeId | mRewardItem | mRewardNum
                0                   | 1               | 5           | 1
                1                   | 2               | 5           | 0
                """),
            ("Character/CharacterReturnGiftData", """
                mCHARACTER_RETURN_GIFT_ID | mWood | mFavoriteItemId | mFavoriteReturnItemId1 | mReturnItemNum1 | mFavoriteReturnItemId2 | mReturnItemNum2 | mFavoriteReturnItemId3 | mReturnItemNum3 | mbirthdayReturnItem | mbirthdayReturnItemNum
                1                         | yes   | 1               | 1                      | 1               | 1                      | 1               | 1                      | 1               | 1                   | 1
                2                         |       | 1               | 1                      | 1               |                        | 1               | 1                      | 1               |                     | 1
                """));

        // A character's rewards are a run of rows from mLovelityRewardId on. Character 1 starts at
        // row 0 with the level 1. Character 2 starts at row 1, whose level 2 carries on that run
        // instead of beginning a new one. The item 5 with the number 0 gives nothing. The first
        // gift row is complete and passes; the second lacks the wood, the second return and the
        // birthday item, and a number without an item doesn't make up for it.
        Assert.Equal([
            "CharacterLovelityData 3: A level's name has the level's number.",
            "CharacterLovelityData 3: A level takes at least one point.",
            "CharacterLovelityData 3: A later chapter can't open an earlier level.",
            "CharacterLovelityRewardData 3: The rewards of the character 2 begin here, but the row continues those before it.",
            "CharacterLovelityRewardData 3: It gives nothing.",
            "CharacterReturnGiftData 3: The villager must give something back.",
            "CharacterReturnGiftData 3: It needs a favourite item and all three returns for it.",
            "CharacterReturnGiftData 3: It needs something for the birthday.",
        ], mistakes);
    }

    /// <summary>
    /// Skill 1 finds STONE and FLOAT, which stages hold, and passes; MEAT is in none. Skill 3 finds
    /// nothing and multiplies money by 100, which counts as no effect, so a skill needs either a
    /// find or another multiplier.
    /// </summary>
    [Fact]
    public void Villagers_find_only_what_stages_hold() =>
        Assert.Equal(["VillagersSkillData 3: Villagers find no MEAT.", "VillagersSkillData 4: It does nothing."], Checking.Mistakes<VillagerSkillCheck>(("Character/VillagersSkillData", """
            mVILLAGERS_SKILL_ID | mGetProb | mItemCategory1 | mItemCategory2 | mItemCategory1Prob | mItemCategory2Prob | mMoneyMultiply
            1                   | 30       | STONE          | FLOAT          | 60                 | 40                 |
            2                   | 30       | STONE          | MEAT           | 60                 | 40                 |
            3                   |          |                |                |                    |                    | 100
            """)));
}
