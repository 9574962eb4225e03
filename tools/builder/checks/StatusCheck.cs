/*
 * Picks out a few statuses by their enum value and requires the column that each depends on; other
 * statuses pass untested.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CAddStatusData.ADD_STATUS;
using static Mossbell.Game.CAddStatusData;

namespace Mossbell.Builder;

public sealed class StatusCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var status in tables.Rows<SAddStatusData>())
        {
            // Negative ids stand for none, so 0 is accepted as a character here and as an effect
            // below.
            if (status.Value is { mADD_STATUS: ZOMBIE or FROG, mCharacterId: < 0 })
                yield return status.Mistake("The player needs the shape of a character for it.");
            if (status.Value is { mADD_STATUS: SEALED, mLoopEffectResourceId: < 0 })
                yield return status.Mistake("Its lasting effect marks the board's dangerous hexes.");
            if (status.Value is { mADD_STATUS: NORMAL, mIconAtlasName: "" }) yield return status.Mistake("Its icon stands for an empty place.");
        }
    }
}
