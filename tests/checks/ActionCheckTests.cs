/*
 * Checks that actions loop, end and hit where the game depends on it. Action writes tiny actions
 * as bytes, SmallContent serves them by name, and ActionCheck follows the tables to them. The
 * content must be open before the check runs, because the tables hold only the names.
 */
using Mossbell.Builder;
using Mossbell.Game;

namespace Mossbell.Tests;

public class ActionCheckTests : Stage
{
    /// <summary>
    /// Makes an action of length 1 that differs only in what the check looks at: whether it loops
    /// and how many hits it has.
    /// </summary>
    static byte[] Action(bool loops, int hits)
    {
        var action = new ActionTimeData { actionLength = 1, isLoop = loops };
        for (int i = 0; i < hits; i++) action.collisionDataAdd();
        return ActionDataSaveManager.Write(action);
    }

    /// <summary>
    /// Rows count the header as 1, so the skill 2 stands in row 3. Its action 2 has a hit in the
    /// first path but Once in the third, which has none. The monster's block begins at 1, where
    /// RUN_01 finds Once; its third row, DAMAGE_01, finds Loop. Two models share that block, yet
    /// each mistake is told once.
    /// </summary>
    [Fact]
    public void What_the_game_waits_for_must_come()
    {
        SmallContent.Open(("Loop.bytes", Action(true, 0)), ("Once.bytes", Action(false, 0)), ("Hit.bytes", Action(false, 1)));
        Assert.Equal([
            "ActiveSkillData 3: Its action 2 needs a hit, also in the score minigame.",
            "MonsterSkillData 2: Its action 1 needs a hit.",
            "MonsterActionTimeData 2: Once: RUN_01 goes on until something else happens, so it loops.",
            "MonsterActionTimeData 4: Loop: the game waits for the end of DAMAGE_01, so it can't loop.",
        ], Checking.Mistakes<ActionCheck>(
            ("Skill/ActiveSkillData", """
                mACTIVE_SKILL_ID | mSkillNormalActionId
                1                | 1
                2                | 2
                """),
            ("Character/CharacterActionTimeData", """
                mCHARACTER_ACTION_TIME_ID | mResourcePath1 | mResourcePath3
                1                         | Hit            | Hit
                2                         | Hit            | Once
                """),
            ("Skill/MonsterSkillData", """
                mMONSTER_SKILL_ID | mSkillActionId
                1                 | 1
                """),
            ("Monster/MonsterActionTimeData", """
                mMONSTER_ACTION_TIME_ID | mResourcePath
                1                       | Once
                2                       | Loop
                3                       | Loop
                4                       | Once
                """),
            ("Common/CommonModelResourceData", """
                mCOMMON_MODEL_RESOURCE_ID | mMonsterActionIndex
                1                         | 1
                2                         | 1
                """)));
    }
}
