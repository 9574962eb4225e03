/*
 * Gives small tables of lands, stages, monsters, trees and scores to their checks and compares all
 * the messages, in their order. Each table breaks a few rules and mostly has a row beside them
 * that keeps the rule, so a check that tells too much fails as well as one that tells too little.
 * The number in a message is the row in the text with the header as row 1, not the key. A header
 * such as mParentLandId=3 gives the value for cells left empty.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

public class FieldCheckTests
{
    /// <summary>
    /// Land 2 has two fields and is told; land 901 has none and isn't. Land 3 has all six, so its
    /// fourth field, in row 5, must wait for a quest. Field 6 names land 2 although land 3 has it.
    /// Fields 1 and 2 stand in both lands but name land 3, which brings two more messages about
    /// land 2; Except takes these out, as they only follow from sharing the fields.
    /// </summary>
    [Fact]
    public void Lands_have_three_fields_or_six() => Assert.Equal([
        "WorldLandData 2: A land has three fields or six.",
        "FieldData 5: The fourth field of a land waits for a quest.",
        "FieldData 7: The land 3 has it, but it names another.",
    ], Checking.Mistakes<FieldCheck>(
        ("World/WorldLandData", """
            mLAND_ID | mFieldId1 | mFieldId2 | mFieldId3 | mFieldId4 | mFieldId5 | mFieldId6
            2        | 1         | 2         |           |           |           |
            3        | 1         | 2         | 3         | 4         | 5         | 6
            901      |           |           |           |           |           |
            """),
        ("Field/FieldData", """
            mFIELD_ID | mParentLandId=3
            1         | 3
            2         | 3
            3         |
            4         |
            5         |
            6         | 2
            """)).Except(["FieldData 2: The land 2 has it, but it names another.", "FieldData 3: The land 2 has it, but it names another."]));

    /// <summary>
    /// What the field says of its stages comes before what the stages say of themselves, so row 3
    /// is told ahead of row 2. Stage 1 has a limit of 0 turns. Stage 2 names field 2 though field 1
    /// has it, and its -1 overrides the 1 that the header gives for the first clear. The floors go
    /// 1, 2, 3 and back to 2: only 2 and 3, in rows 3 and 4, are in the ring, and floor 1, which
    /// leads into it, isn't told. The item row leaves just its fish empty.
    /// </summary>
    [Fact]
    public void Stages_fit_their_field() => Assert.Equal([
        "FieldStageData 3: The field 1 names it as its stage 2, which has the difficulty BATTLE_01.",
        "FieldStageData 3: The field 1 has it, but it names another.",
        "FieldStageData 2: A stage lasts at least one turn.",
        "FieldStageData 3: A stage gives something for the first clear, for later ones and for both missions.",
        "FieldStageLayoutData 3: The floors have no end.",
        "FieldStageLayoutData 4: The floors have no end.",
        "FieldStageItemData 2: Villagers need a first SEAFOOD to find.",
    ], Checking.Mistakes<FieldCheck>(
        ("Field/FieldData", """
            mFIELD_ID | mFieldStageId1 | mFieldStageId2
            1         | 1              | 2
            """),
        ("Field/FieldStageData", """
            mFIELD_STAGE_ID | mParentFieldId | mLimitTurn | mFirstClearItemId=1 | mNormalClearItemId=1 | mMissionClearItemId1=1 | mMissionClearItemId2=1
            1               | 1              | 0          |                     |                      |                        |
            2               | 2              | 20         | -1                  |                      |                        |
            """),
        ("Field/FieldStageLayoutData", """
            mSTAGE_LAYOUT_ID | mNextStageLayoutId
            1                | 2
            2                | 3
            3                | 2
            """),
        ("Field/FieldStageItemData", """
            mSTAGE_ITEM_ID | mStoneDropItemId1 | mFloatDropItemId1 | mFishDropItemId1 | mVegetableDropItemId1 | mTreasureDropItemId1
            1              | 1                 | 1                 |                  | 1                     | 1
            """)));

    /// <summary>
    /// What a mission needs depends on its kind: GET_ITEM has its number and still lacks the item,
    /// while NO_DAMAGE needs nothing more. An area gives both the day and the time or neither, so
    /// only the first row, with a day alone, is wrong.
    /// </summary>
    [Fact]
    public void Missions_and_areas_say_all_that_they_need() => Assert.Equal([
        "FieldMissionData 2: GET_ITEM needs mItemId.",
        "FieldMissionData 3: LIMIT_TURN needs mNumber.",
        "FieldMissionData 4: NEED_ELEMENT needs mElement.",
        "FieldStageEventData 2: An area that closes needs the day and the time.",
    ], Checking.Mistakes<FieldCheck>(
        ("Field/FieldMissionData", """
            mID_FIELD_MISSION | mFieldMission | mNumber
            1                 | GET_ITEM      | 3
            2                 | LIMIT_TURN    |
            3                 | NEED_ELEMENT  |
            4                 | NO_DAMAGE     |
            """),
        ("Field/FieldStageEventData", """
            mFieldId | mCloseDay | mCloseTime
            1        | 20301231  |
            2        | 20301231  | 2359
            3        |           |
            """)));

    /// <summary>
    /// Monsters 1 and 2 divide into each other, so both are told. Monster 4 names monster 1 too,
    /// but it isn't marked as dividing and nothing leads back to it; its only mistake is the path
    /// to rules that aren't there. The others take Sprout from the header, which is why that table
    /// must be given. The empty interval counts as 0 and so is below 1.
    /// </summary>
    [Fact]
    public void Monsters_do_not_call_each_other_without_end() => Assert.Equal([
        "MonsterData 2: The monsters that it calls would call it in turn, without end.",
        "MonsterData 3: The monsters that it calls would call it in turn, without end.",
        "MonsterData 4: A monster hole needs the row of what comes out.",
        "MonsterData 5: There are no rules in Binary/MonsterAIData/Lost.",
        "MonsterGenerateData 2: mIntervalTurnCount is 1 or more.",
    ], Checking.Mistakes<MonsterCheck>(
        ("Monster/MonsterData", """
            mMONSTER_ID | mAttackSkillId=1 | mAIPath=Binary/MonsterAIData/Sprout | mIsMonsterHole | mIsDivision | mDivisionLimitCount | mDivisionMonsterId1
            1           |                  |                                     |                | yes         | 2                   | 2
            2           |                  |                                     |                | yes         | 1                   | 1
            3           |                  |                                     | yes            |             |                     |
            4           |                  | Binary/MonsterAIData/Lost           |                |             |                     | 1
            """),
        ("Monster/MonsterGenerateData", """
            mMONSTER_GENERATE_ID | mIntervalTurnCount
            1                    |
            """),
        ("MonsterAIData/Sprout", """
            mID_MONSTER_AI | mMonsterAIConditionTarget
            0              | PLAYER
            """)));

    /// <summary>
    /// Both conditions of a rule are looked at: row 3 fails in its first, row 4 in its second.
    /// POISON may be asked of the player where ELEMENT_FIRE may not, and HP_50_PERCENT needs no
    /// monster where SPECIFIC_DEAD does. The messages name the table Sprout, since each set of
    /// rules is a table of its own.
    /// </summary>
    [Fact]
    public void Rules_ask_what_can_be_asked() => Assert.Equal([
        "Sprout 2: A rule asks the player, the enemies or the monster itself.",
        "Sprout 3: ELEMENT_FIRE can't be asked of PLAYER.",
        "Sprout 4: SPECIFIC_DEAD needs mConditionMonster.",
    ], Checking.Mistakes<MonsterRuleCheck>(("MonsterAIData/Sprout", """
        mID_MONSTER_AI | mMonsterAIConditionTarget | mMonsterAICondition1 | mMonsterAICondition2
        0              |                           |                      |
        1              | PLAYER                    | ELEMENT_FIRE         | POISON
        2              | ENEMY                     | HP_50_PERCENT        | SPECIFIC_DEAD
        """)));

    /// <summary>
    /// The model gives only the first row of its block, 10, and the actions follow from there. Rows
    /// 10 and 11 are there but have no path, which counts as missing. The mistake stands at the
    /// model's row, where the block is named, and says which tree needs it.
    /// </summary>
    [Fact]
    public void Models_have_all_their_actions() => Assert.Equal([
        "CommonModelResourceData 2: The tree 1 needs its IDLE_01.",
        "CommonModelResourceData 2: The tree 1 needs its DEATHLOOP_01.",
    ], Checking.Mistakes<ActionBlockCheck>(
        ("Field/FieldTreeData", """
            mTREE_ID | mModelResourceId
            1        | 1
            """),
        ("Common/CommonModelResourceData", """
            mCOMMON_MODEL_RESOURCE_ID | mFieldTreeActionIndex
            1                         | 10
            """),
        ("Field/FieldTreeActionTimeData", """
            mFIELD_TREE_ACTION_TIME_ID | mResourcePath
            10                         |
            11                         |
            12                         | Action/Tree/Shake
            13                         | Action/Tree/Fall
            """)));

    /// <summary>
    /// The first row has no points and isn't taken for a band; otherwise 100 after 0 would be told
    /// in row 3. Row 4 breaks two rules at once: 500 stands below 100, and as the last band it
    /// leaves scores under 500 without one.
    /// </summary>
    [Fact]
    public void Every_score_has_its_band() => Assert.Equal([
        "FieldMinigame01RankOfflineEnum 4: The bands stand from the highest to the lowest.",
        "FieldMinigame01RankOfflineEnum 4: The last band begins at 0, so that every score has one.",
    ], Checking.Mistakes<MinigameCheck>(("Field/FieldMinigame01RankOfflineEnum", """
        mMINIGAME01_RANK_GROUP_OFFLINE | mSTART_POINT
        HIGH_SCORE_NOT_UPDATE_OFFLINE  |
        RANK_GROUP_01_OFFLINE          | 100
        RANK_GROUP_02_OFFLINE          | 500
        """)));
}
