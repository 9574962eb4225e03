namespace Mossbell.Game;

/// <summary>
/// How a villager helps in the fields: finds things of up to three kinds, and raises the gold. Chances are in
/// percent; the third of each takes the rest.
/// </summary>
[Folder("Character")]
public abstract class CVillagersSkillData : Table<CVillagersSkillData.SVillagersSkillData>
{
    public static TableRows<int, SVillagersSkillData>? mVillagersSkillDataStructDic => Rows;

    public struct SVillagersSkillData
    {
        public int mVILLAGERS_SKILL_ID;
        [KeyOf<CVillagersSkillNameText>, Needed] public int mVillagersSkillIdNameId;
        public int mGetProb;
        [KeyOf<CItemCategoryData>] public CItemCategoryData.ITEM_CATEGORY mItemCategory1, mItemCategory2, mItemCategory3;
        public int mItemCategory1Prob, mItemCategory2Prob, mItemCategory3Prob;
        public int mItemCategory1Item1Prob, mItemCategory1Item2Prob, mItemCategory1Item3Prob;
        public int mItemCategory2Item1Prob, mItemCategory2Item2Prob, mItemCategory2Item3Prob;
        public int mItemCategory3Item1Prob, mItemCategory3Item2Prob, mItemCategory3Item3Prob;
        public int mMoneyMultiply; // in percent
    }
}

[Folder("Text")]
public abstract class CVillagersSkillNameText : Table<CVillagersSkillNameText.SVillagersSkillNameText>
{
    public static TableRows<int, SVillagersSkillNameText>? mVillagersSkillNameTextStructDic => Rows;

    public struct SVillagersSkillNameText
    {
        public int mVILLAGERS_SKILL_NAME_ID;
        public string mCharacterSKillName;
    }
}
