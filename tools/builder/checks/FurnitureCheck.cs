using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CLayoutObjectGimmickCategoryData;

namespace Mossbell.Builder;

public sealed class FurnitureCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var piece in tables.Rows<CLayoutObjectData.SLayoutObjectData>())
        {
            var value = piece.Value;
            bool isShown = value is { mResourceId: >= 0, mLayoutObjectNameId: >= 0 };
            if (piece.Key < 1) yield return piece.Mistake("Furniture is numbered from 1: 0 stands for none in some places.");
            if (value.mSizeX < 1 || value.mSizeZ < 1) yield return piece.Mistake("A piece covers at least one tile.");
            if (value.mCatalogNumber > 0 && !isShown) yield return piece.Mistake("The picture book needs its resource and its name.");
            if (isShown && (value.mLayoutObjectKanaId < 0 || value.mLayoutObjectDescriptionId < 0)) yield return piece.Mistake("The shops need its reading and its description.");
            if (value.mObjectCategory == CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK && tables.Find<CLayoutObjectResourceData.SLayoutObjectResourceData>(value.mResourceId)?.Value.mObjectColorChange1 >= 0)
                yield return piece.Mistake("A landmark has one colour.");
        }
        foreach (var gimmick in tables.Rows<CLayoutObjectGimmickData.SLayoutObjectGimmickData>())
            if ((gimmick.Value.mAlways == LAYOUT_OBJ_GIMMICK_CATEGORY.TRAIN || gimmick.Value.mAlways2 == LAYOUT_OBJ_GIMMICK_CATEGORY.TRAIN) && (gimmick.Value.mLayoutObjectId < 0 || gimmick.Value.mLayoutObjectId2 < 0))
                yield return gimmick.Mistake("A train needs its rails, the straight one and the bend.");
    }
}
