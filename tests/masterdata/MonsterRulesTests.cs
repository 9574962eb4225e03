/*
 * Checks how CMonsterAIData.RulesOf reads one monster's rules from a resource, in order and
 * without leaving traces.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class MonsterRulesTests : Stage
{
    static TextResource Rules(params int[] keys)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        // The probability is 10 + key, so a rule shows which key it was written with.
        foreach (int key in keys) RecordWriter.Write(writer, Columns.Of(typeof(CMonsterAIData.SMonsterAIData)), new CMonsterAIData.SMonsterAIData { mID_MONSTER_AI = key, mProbability = 10 + key });
        return new("Sprout", bytes.ToArray());
    }

    [Fact]
    public void Rules_come_in_the_order_of_their_keys()
    {
        Assert.Equal([10, 11, 12], CMonsterAIData.RulesOf(Rules(2, 0, 1)).Select(static r => r.mProbability));
        // Only Length is left behind by the reading; the table itself doesn't count as set up.
        Assert.Equal((null, false, 3), (CMonsterAIData.mMonsterAIDataStructDic, CMonsterAIData.IsSetupEnd(), CMonsterAIData.Length));

        // Three rows should have the keys 0 to 2. Key 2 is missing, so its place holds an empty
        // rule and an error is told.
        Assert.Equal([10, 11, 0], CMonsterAIData.RulesOf(Rules(0, 1, 3)).Select(static r => r.mProbability));
        Assert.Equal(["Error: ID[2] not exist!"], TakeErrors());
    }

    [Fact]
    public void A_monster_without_sound_rules_has_none_and_leaves_none_to_the_next()
    {
        Assert.Empty(CMonsterAIData.RulesOf(null));
        // A key that comes twice spoils the whole set, not just one rule.
        Assert.Empty(CMonsterAIData.RulesOf(Rules(0, 0)));
        Assert.Equal(2, TakeErrors().Count);

        Assert.Single(CMonsterAIData.RulesOf(Rules(0)));
    }
}
