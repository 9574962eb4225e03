/*
 * Checks which reward a villager gives at a level of affection, and which skill it then has.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class AffectionTests : Stage
{
    [Theory]
    [InlineData(1, 0, 101)]
    [InlineData(3, 0, 102)]
    [InlineData(2, 0, null)] // the next villager gives something at this level
    [InlineData(2, 2, 103)]
    [InlineData(9, 2, null)]
    [InlineData(1, -1, null)]
    public void A_villager_gives_only_from_its_own_rows(int level, int first, int? item)
    {
        // A villager's rows begin at the ID in first, and their levels, in mLovelityTypeId, rise.
        // Row 2 falls back from 3 to 2 and so belongs to the next villager: level 2 finds nothing
        // from row 0 but 103 from row 2.
        GameTables.Fill("Character/CharacterLovelityRewardData", """
            mLOVELITY_REWARD_ID | mLovelityTypeId | mRewardItem
            0                   | 1               | 101
            1                   | 3               | 102
            2                   | 2               | 103
            """);
        Assert.Equal(item, CCharacterLovelityRewardData.RewardAt(level, first)?.mRewardItem);
    }

    [Fact]
    public void A_skill_stays_when_affection_grows_beyond_the_last()
    {
        var villager = new CCharacterData.SCharacterData { mVillagersSkillId1 = 1, mVillagersSkillId2 = 2, mVillagersSkillId19 = 19 };
        // SkillAt counts from 0, so 18 gives the nineteenth skill, and 25 stays there.
        Assert.Equal([1, 2, 19, 19], new[] { 0, 1, 18, 25 }.Select(villager.SkillAt));
    }
}
