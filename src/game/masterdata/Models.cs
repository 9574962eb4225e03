namespace Mossbell.Game;

/// <summary>
/// Models of characters, monsters, trees and boxes. A model's actions stand in a block of rows of one of the three
/// action tables, from the row given here on.
/// </summary>
[Folder("Common")]
public abstract class CCommonModelResourceData : Table<CCommonModelResourceData.SCommonModelResourceData>
{
    public static TableRows<int, SCommonModelResourceData>? mCommonModelResourceDataStructDic => Rows;

    public struct SCommonModelResourceData
    {
        public int mCOMMON_MODEL_RESOURCE_ID;
        public int mModel_Resource_Num;
        [Resource] public string mResourcePath;
        [KeyOf<CEffectResourceData>] public int mLoopEffectId1; public int mLoopEffectPoint1; // the model's node, or -1 for its "Reference"
        [KeyOf<CEffectResourceData>] public int mLoopEffectId2; public int mLoopEffectPoint2;
        [KeyOf<CEffectResourceData>] public int mLoopEffectId3; public int mLoopEffectPoint3;
        [KeyOf<CEffectResourceData>] public int mLoopEffectId4; public int mLoopEffectPoint4;
        [KeyOf<CCharacterActionTimeData>] public int mCharacterActionIndex;
        [KeyOf<CMonsterActionTimeData>] public int mMonsterActionIndex;
        [KeyOf<CFieldTreeActionTimeData>] public int mFieldTreeActionIndex;
    }
}
