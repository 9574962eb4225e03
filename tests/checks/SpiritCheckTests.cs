/*
 * Feeds the checks of spirits, their talks, skills and statuses with tables of a few rows and
 * compares the messages. Most rows break one rule or two, and rows that keep the rules stand
 * beside them to show where a rule ends. The tests open no content: all that a check sees comes
 * from the tables in its call. Where the whole list is compared, both the order and the absence of
 * further messages count.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

public class SpiritCheckTests
{
    /// <summary>
    /// Spirit 2 names 1 as its earlier form, but 1 names no later one. Spirit 3 names no earlier
    /// form and so counts as a first one, which the level 2 contradicts. The link fails twice: its
    /// number 1 differs from the passive skill 2, and its second spirit is an evolved form. The
    /// ranks go up to level 3 while the experience table ends at 1; one message names the first
    /// gap, 2, and stands at the header since no row is at fault.
    /// </summary>
    [Fact]
    public void Forms_name_each_other() => Assert.Equal([
        "SpiritData 3: The spirit 1 doesn't name it as its later form.",
        "SpiritData 4: A spirit belongs to fire, water, wind, light or dark.",
        "SpiritData 4: mEvoLevel is 1 for a first form and 2 for an evolved one.",
        "SpiritLinkData 2: A link and its passive skill have the same number.",
        "SpiritLinkData 2: The spirit 2 is no first form.",
        "SpiritExpTypeData 1: The level 2 is missing.",
    ], Checking.Mistakes<SpiritCheck>(
        ("Spirit/SpiritData", """
            mSPIRIT_ID | mElementMain | mEvoLevel | mEvoBeforeSpiritId | mEvoAfterSpiritId
            1          | FIRE         | 1         |                    |
            2          | FIRE         | 2         | 1                  |
            3          | NORMAL       | 2         |                    |
            """),
        ("Spirit/SpiritLinkData", """
            mSPIRIT_LINK_ID | mPassiveSkill | mLinkSpiritId1 | mLinkSpiritId2
            1               | 2             | 1              | 2
            """),
        ("Spirit/SpiritRankData", """
            mSPIRIT_RANK_ID    | mMaxLevel1 | mMaxLevel2
            ID_SPIRIT_RANK_01  | 2          | 3
            """),
        ("Spirit/SpiritExpTypeData", """
            mSPIRIT_LEVEL_ID
            1
            """)));

    /// <summary>The third candidate takes what the first two leave.</summary>
    [Fact]
    public void All_skills_that_may_come_are_aimed_alike()
    {
        // The chances 50 and 50 leave 100 - 50 - 50 = 0 for a third assault skill, so its absence
        // at level 1 is no mistake. The skills 1 and 2 differ only in power, which may vary. At
        // level 2 the skills 1 and 3 have the ranges 1 and 2, and that is told.
        var mistakes = Checking.Mistakes<SpiritCheck>(
            ("Spirit/SpiritData", """
                mSPIRIT_ID | mElementMain=FIRE | mEvoLevel=1 | mSpiritSkillId=1 | mAssaultSkillProb | mAssaultSkillProb2 | mSupportSkillProb
                1          |                   |             |                  | 50                | 50                 | 100
                """),
            ("Spirit/SpiritSkillData", """
                mSPIRIT_SKILL_ID | mAssaultLv1_01 | mAssaultLv1_02 | mAssaultLv2_01 | mAssaultLv2_02 | mSupportLv1_01
                1                | 1              | 2              | 1              | 3              | 1
                """),
            ("Skill/ActiveSkillData", """
                mACTIVE_SKILL_ID | mRange | mPower
                1                | 1      | 100
                2                | 1      | 150
                3                | 2      | 100
                """));
        // The table names no support skill for level 2 and no skill at all for level 3, although
        // support has the chance 100. Only the first three messages are compared.
        Assert.Equal([
            "SpiritSkillData 2: The skills of level 2 that the spirit 1 may draw differ in target, area, range, category or mana.",
            "SpiritSkillData 2: The spirit 1 may draw a skill of level 2 that is missing.",
            "SpiritSkillData 2: The spirit 1 may draw a skill of level 3 that is missing.",
        ], mistakes[..3]);
    }

    /// <summary>
    /// A speaker's number counts the spirits that take part, not the columns. The first talk fills
    /// mSpiritId1 and mSpiritId3, which makes two, so the index 2 passes and 3 doesn't. The path in
    /// the row begins with Binary/, the table's name doesn't, and Nuts is found all the same.
    /// </summary>
    [Fact]
    public void Speakers_take_part_in_their_talk() => Assert.Equal([
        "Nuts 3: The speaker must be one of 1 to 2.",
        "SpiritTalkData 3: Nobody takes part.",
        "SpiritTalkData 3: There are no messages in Binary/SpiritTalkText/Bolts.",
    ], Checking.Mistakes<SpiritTalkCheck>(
        ("SpiritTalk/SpiritTalkData", """
            mSPIRIT_TALK_ID | mSpiritId1 | mSpiritId3 | mTextPath
            1               | 4          | 5          | Binary/SpiritTalkText/Nuts
            2               |            |            | Binary/SpiritTalkText/Bolts
            """),
        ("SpiritTalkText/Nuts", """
            mSPIRIT_TALK_MESSAGE_ID | mSpiritIndex | mText_jp | mText_en
            0                       | 2            | …        | …
            1                       | 3            | …        | …
            """)));

    /// <summary>
    /// A cone has a marker for the range 1 only, so the fourth skill passes and the third fails.
    /// SINGLE has no row of markers and draws no message. A monster's skill aimed at ENEMY can
    /// strike its user unless the shape leaves that hex out; the second one aims at PLAYER and
    /// passes.
    /// </summary>
    [Fact]
    public void Skills_reach_somebody_and_show_where() => Assert.Equal([
        "ActiveSkillData 2: A skill of the category WARP does nothing.",
        "ActiveSkillData 2: A skill for HEX_EMPTY reaches nobody.",
        "ActiveSkillData 3: A skill reaches 1 to 7 hexes.",
        "ActiveSkillData 4: CONE has no marker for the range 2.",
        "MonsterSkillData 2: Only lines and cones leave out the monster that uses the skill.",
    ], Checking.Mistakes<SkillCheck>(
        ("Skill/ActiveSkillData", """
            mACTIVE_SKILL_ID | mSkillCategory | mSkillTarget | mSkillExtentType | mRange
            1                | WARP           | HEX_EMPTY    | SINGLE           | 1
            2                | DAMAGE         | ENEMY        | CIRCLE           | 0
            3                | DAMAGE         | ENEMY        | CONE             | 2
            4                | DAMAGE         | ENEMY        | CONE             | 1
            """),
        ("Skill/SkillExtentTypeData", """
            mSKILL_EXTENT_TYPE | mSkillExtentEffect01
            CONE               | 5
            """),
        ("Skill/MonsterSkillData", """
            mMONSTER_SKILL_ID | mSkillCategory | mSkillTarget | mSkillExtentType | mRange=1
            1                 | DAMAGE         | ENEMY        | SINGLE           |
            2                 | DAMAGE         | PLAYER       | SINGLE           |
            """)));

    /// <summary>
    /// SEALED and FROG each need something extra. POISON has the same empty cell and passes, so the
    /// rules belong to those statuses and not to each row.
    /// </summary>
    [Fact]
    public void Statuses_have_what_the_board_shows() => Assert.Equal([
        "AddStatusData 3: Its lasting effect marks the board's dangerous hexes.",
        "AddStatusData 4: The player needs the shape of a character for it.",
    ], Checking.Mistakes<StatusCheck>(("Skill/AddStatusData", """
        mADD_STATUS | mIconAtlasName
        NORMAL      | empty
        SEALED      |
        FROG        |
        POISON      |
        """)));
}
