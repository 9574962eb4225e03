/*
 * Reads the furniture table row by row and yields a mistake for each broken rule, so one piece can
 * be reported several times, then goes through the gimmicks that make a train. Ids below 0 mean
 * that nothing is set. Mistakes come out lazily while the caller enumerates.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CLayoutObjectData;
using static Mossbell.Game.CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY;
using static Mossbell.Game.CLayoutObjectGimmickData;
using static Mossbell.Game.CLayoutObjectResourceData;

namespace Mossbell.Builder;

public sealed class FurnitureCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var piece in tables.Rows<SLayoutObjectData>())
        {
            var value = piece.Value;
            // Both ids must be set for a piece to count as shown; 0 is a valid id here, so only
            // negative ones fail.
            bool isShown = value is { mResourceId: >= 0, mLayoutObjectNameId: >= 0 };
            if (piece.Key < 1) yield return piece.Mistake("Furniture is numbered from 1: 0 stands for none in some places.");
            if (value.mSizeX < 1 || value.mSizeZ < 1) yield return piece.Mistake("A piece covers at least one tile.");
            if (value.mCatalogNumber > 0 && !isShown) yield return piece.Mistake("The picture book needs its resource and its name.");
            if (isShown && (value.mLayoutObjectKanaId < 0 || value.mLayoutObjectDescriptionId < 0))
                yield return piece.Mistake("The shops need its reading and its description.");
            // A landmark whose resource row isn't found passes: the null from Find makes the
            // comparison false.
            if (value.mObjectCategory == CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK && tables.Find<SLayoutObjectResourceData>(value.mResourceId)?.Value.mObjectColorChange1 >= 0)
                yield return piece.Mistake("A landmark has one colour.");
        }
        // Within a pattern, "or" binds before &&: a train in either slot together with either rail
        // below 0 is enough.
        foreach (var gimmick in tables.Rows<SLayoutObjectGimmickData>())
            if (gimmick.Value is { mAlways: TRAIN } or { mAlways2: TRAIN } && gimmick.Value is { mLayoutObjectId: < 0 } or { mLayoutObjectId2: < 0 })
                yield return gimmick.Mistake("A train needs its rails, the straight one and the bend.");
    }
}
