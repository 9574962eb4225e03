namespace Mossbell.Game;

/// <summary>
/// Every form of every spirit. A spirit's first form and its evolved one are two rows that name each other.
/// A value grows by its rate for each level; the rate's name ends with the last level that it counts for.
/// </summary>
[Folder("Spirit")]
public abstract class CSpiritData : Table<CSpiritData.SSpiritData>
{
    public static TableRows<int, SSpiritData>? mSpiritDataStructDic => Rows;

    public struct SSpiritData
    {
        public int mSPIRIT_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public int mCharacterVoice; // 0 to 3
        public int mHpInitial;
        public float mHpGrowth20, mHpGrowth40, mHpGrowth50, mHpGrowth60, mHpGrowth80, mHpGrowth100;
        public int mAtkInitial;
        public float mAtkGrowth20, mAtkGrowth40, mAtkGrowth50, mAtkGrowth60, mAtkGrowth80, mAtkGrowth100;
        public int mDefInitial;
        public float mDefGrowth20, mDefGrowth40, mDefGrowth50, mDefGrowth60, mDefGrowth80, mDefGrowth100;
        public CElementData.ELEMENT mElementMain;
        public int mElementPowerMainInitial;
        public float mElementPowerMainGrowth20, mElementPowerMainGrowth40, mElementPowerMainGrowth50, mElementPowerMainGrowth60, mElementPowerMainGrowth80, mElementPowerMainGrowth100;
        public CElementData.ELEMENT mElementSub; // NORMAL: none
        public int mElementPowerSubInitial;
        public float mElementPowerSubGrowth20, mElementPowerSubGrowth40, mElementPowerSubGrowth50, mElementPowerSubGrowth60, mElementPowerSubGrowth80, mElementPowerSubGrowth100;
        public CSpiritExpTypeEnum.SPIRIT_EXP_TYPE mExpType;
        public int mCost;
        public int mEvoLevel; // 1: first form, 2: evolved
        public CSpiritRankData.SPIRIT_RANK_ID mRankId;
        [KeyOf<CSpiritData>] public int mEvoBeforeSpiritId, mEvoAfterSpiritId;
        public int mAssaultSkillProb, mAssaultSkillProb2, mAssaultSkillProb3;
        public int mSupportSkillProb, mSupportSkillProb2, mSupportSkillProb3;
        [KeyOf<CItemData>, Needed] public int mRuneExpItemId;
        [KeyOf<CItemData>] public int mEvoMaterialItemId1; public int mEvoMaterialItemNum1;
        [KeyOf<CItemData>] public int mEvoMaterialItemId2; public int mEvoMaterialItemNum2;
        [KeyOf<CItemData>] public int mEvoMaterialItemId3; public int mEvoMaterialItemNum3;
        [KeyOf<CItemData>] public int mEvoMaterialItemId4; public int mEvoMaterialItemNum4;
        [KeyOf<CItemData>] public int mEvoMaterialItemId5; public int mEvoMaterialItemNum5;
        [KeyOf<CItemData>] public int mEvoMaterialItemId6; public int mEvoMaterialItemNum6;
        [KeyOf<CSpiritSkillData>, Needed] public int mSpiritSkillId;
        [KeyOf<CSpiritResourceData>, Needed] public int mSpiritResourceId;
        [KeyOf<CSpiritDescriptionText>, Needed] public int mSpiritDescriptionId;
        [KeyOf<CSpiritAppearText>, Needed] public int mSpiritAppearTextId;
        [KeyOf<CSpiritDuplicateText>, Needed] public int mSpiritDuplicateTextId;
        [KeyOf<CSpiritTopMenuText>, Needed] public int mSpiritTopMenuTextId;
        [KeyOf<CSpiritPowerUpText>, Needed] public int mSpiritPowerUpTextId;
        [KeyOf<CSpiritEvolutionText>, Needed] public int mSpiritEvolutionTextId;
        [KeyOf<CSpiritTitleText>, Needed] public int mSpiritTitleId;
        [KeyOf<CSpiritNameText>, Needed] public int mSpiritNameId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;

        public readonly Need[] EvoMaterials => Need.Of((mEvoMaterialItemId1, mEvoMaterialItemNum1),
            (mEvoMaterialItemId2, mEvoMaterialItemNum2), (mEvoMaterialItemId3, mEvoMaterialItemNum3),
            (mEvoMaterialItemId4, mEvoMaterialItemNum4), (mEvoMaterialItemId5, mEvoMaterialItemNum5), (mEvoMaterialItemId6, mEvoMaterialItemNum6));
    }
}

/// <summary>The exp from each level to the next, in four paces.</summary>
[Folder("Spirit")]
public abstract class CSpiritExpTypeData : Table<CSpiritExpTypeData.SSpiritExpTypeData>
{
    public static TableRows<int, SSpiritExpTypeData>? mSpiritExpTypeDataStructDic => Rows;

    public struct SSpiritExpTypeData
    {
        public int mSPIRIT_LEVEL_ID;
        public int mNext_80, mNext_100, mNext_105, mNext_125;
    }
}

/// <summary>The paces at which spirits learn.</summary>
public static class CSpiritExpTypeEnum
{
    public enum SPIRIT_EXP_TYPE { EXP_80_01_TYPE, EXP_100_01_TYPE, EXP_105_01_TYPE, EXP_125_01_TYPE, MAX }
}

/// <summary>How far spirits of a rank can grow in either form, and their frames.</summary>
[Folder("Spirit")]
public abstract class CSpiritRankData : Table<CSpiritRankData.SSpiritRankData>
{
    public static TableRows<int, SSpiritRankData>? mSpiritRankDataStructDic => Rows;

    public enum SPIRIT_RANK_ID { ID_SPIRIT_RANK_01, ID_SPIRIT_RANK_02, ID_SPIRIT_RANK_03, MAX }

    public struct SSpiritRankData
    {
        public SPIRIT_RANK_ID mSPIRIT_RANK_ID;
        public int mMaxLevel1, mMaxLevel2;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mFrameIconName1, mFrameIconName2;
        [SpriteIn("UI_Common_Atlas")] public string mGaugeFrameIconName1, mGaugeFrameIconName2;
    }
}

/// <summary>The skills that a spirit may use: three candidates at each skill level, in an assault slot and in the support slot.</summary>
[Folder("Spirit")]
public abstract class CSpiritSkillData : Table<CSpiritSkillData.SSpiritSkillData>
{
    public static TableRows<int, SSpiritSkillData>? mSpiritSkillDataStructDic => Rows;

    public struct SSpiritSkillData
    {
        public int mSPIRIT_SKILL_ID;
        [KeyOf<CActiveSkillData>] public int mAssaultLv1_01, mAssaultLv2_01, mAssaultLv3_01, mAssaultLv4_01, mAssaultLv5_01;
        [KeyOf<CActiveSkillData>] public int mAssaultLv1_02, mAssaultLv2_02, mAssaultLv3_02, mAssaultLv4_02, mAssaultLv5_02;
        [KeyOf<CActiveSkillData>] public int mAssaultLv1_03, mAssaultLv2_03, mAssaultLv3_03, mAssaultLv4_03, mAssaultLv5_03;
        [KeyOf<CActiveSkillData>] public int mSupportLv1_01, mSupportLv2_01, mSupportLv3_01, mSupportLv4_01, mSupportLv5_01;
        [KeyOf<CActiveSkillData>] public int mSupportLv1_02, mSupportLv2_02, mSupportLv3_02, mSupportLv4_02, mSupportLv5_02;
        [KeyOf<CActiveSkillData>] public int mSupportLv1_03, mSupportLv2_03, mSupportLv3_03, mSupportLv4_03, mSupportLv5_03;

        /// <summary>The three candidates at a skill level from 1 to 5.</summary>
        public readonly int[] Assault(int level) => level switch
        {
            1 => [mAssaultLv1_01, mAssaultLv1_02, mAssaultLv1_03],
            2 => [mAssaultLv2_01, mAssaultLv2_02, mAssaultLv2_03],
            3 => [mAssaultLv3_01, mAssaultLv3_02, mAssaultLv3_03],
            4 => [mAssaultLv4_01, mAssaultLv4_02, mAssaultLv4_03],
            5 => [mAssaultLv5_01, mAssaultLv5_02, mAssaultLv5_03],
            _ => [0, 0, 0],
        };

        /// <inheritdoc cref="Assault"/>
        public readonly int[] Support(int level) => level switch
        {
            1 => [mSupportLv1_01, mSupportLv1_02, mSupportLv1_03],
            2 => [mSupportLv2_01, mSupportLv2_02, mSupportLv2_03],
            3 => [mSupportLv3_01, mSupportLv3_02, mSupportLv3_03],
            4 => [mSupportLv4_01, mSupportLv4_02, mSupportLv4_03],
            5 => [mSupportLv5_01, mSupportLv5_02, mSupportLv5_03],
            _ => [0, 0, 0],
        };
    }
}

/// <summary>Two or three spirits, by their first forms, that are stronger in one deck.</summary>
[Folder("Spirit")]
public abstract class CSpiritLinkData : Table<CSpiritLinkData.SSpiritLinkData>
{
    public static TableRows<int, SSpiritLinkData>? mSpiritLinkDataStructDic => Rows;

    public struct SSpiritLinkData
    {
        public int mSPIRIT_LINK_ID;
        [KeyOf<CSpiritData>] public int mLinkSpiritId1, mLinkSpiritId2, mLinkSpiritId3;
        [KeyOf<CPassiveSkillData>, Needed] public int mPassiveSkill;

        public readonly int[] LinkSpiritIds => [mLinkSpiritId1, mLinkSpiritId2, mLinkSpiritId3];
    }
}

/// <summary>A spirit's pictures, effects and sound.</summary>
[Folder("Spirit")]
public abstract class CSpiritResourceData : Table<CSpiritResourceData.SSpiritResourceData>
{
    public static TableRows<int, SSpiritResourceData>? mSpiritResourceDataStructDic => Rows;

    public struct SSpiritResourceData
    {
        public int mSPIRIT_RESOURCE_ID;
        [SpriteIn("UI_Icon_Spirit_")] public string mIconAtlasName;
        [KeyOf<CEffectResourceData>] public int mAssaultEffectResourceId, mSupportEffectResourceId;
        [KeyOf<CSoundSeResourceData>] public int mSeResourceId;
        [Resource] public string mImageTexturePath; [Resource] public string? mImageTextureAlphaPath; // none: the picture has its own opacity
    }
}

[Folder("Text")]
public abstract class CSpiritNameText : Table<CSpiritNameText.SSpiritNameText>
{
    public static TableRows<int, SSpiritNameText>? mSpiritNameTextStructDic => Rows;

    public struct SSpiritNameText
    {
        public int mSPIRIT_NAME_ID;
        public string mSpiritName;
    }
}

/// <summary>What stands before a spirit's name.</summary>
[Folder("Text")]
public abstract class CSpiritTitleText : Table<CSpiritTitleText.SSpiritTitleText>
{
    public static TableRows<int, SSpiritTitleText>? mSpiritTitleTextStructDic => Rows;

    public struct SSpiritTitleText
    {
        public int mSPIRIT_TITLE_ID;
        public string mSpiritTitle;
    }
}

/// <summary>What a spirit says when it comes for the first time.</summary>
[Folder("Text")]
public abstract class CSpiritAppearText : Table<CSpiritAppearText.SSpiritAppearText>
{
    public static TableRows<int, SSpiritAppearText>? mSpiritAppearTextStructDic => Rows;

    public struct SSpiritAppearText
    {
        public int mSPIRIT_APPEAR_ID;
        public string mSpiritAppear;
    }
}

/// <summary>What a spirit says when it is called again.</summary>
[Folder("Text")]
public abstract class CSpiritDuplicateText : Table<CSpiritDuplicateText.SSpiritDuplicateText>
{
    public static TableRows<int, SSpiritDuplicateText>? mSpiritDuplicateTextStructDic => Rows;

    public struct SSpiritDuplicateText
    {
        public int mSPIRIT_DUPLICATE_ID;
        public string mSpiritDuplicate;
    }
}

/// <summary>The picture book's words on a spirit; the secret is for those who raised it.</summary>
[Folder("Text")]
public abstract class CSpiritDescriptionText : Table<CSpiritDescriptionText.SSpiritDescriptionText>
{
    public static TableRows<int, SSpiritDescriptionText>? mSpiritDescriptionTextStructDic => Rows;

    public struct SSpiritDescriptionText
    {
        public int mSPIRIT_DESCRIPTION_ID;
        public string mSpiritDescription, mSpiritSecret;
    }
}

/// <summary>How a spirit greets on the spirit menu.</summary>
[Folder("Text")]
public abstract class CSpiritTopMenuText : Table<CSpiritTopMenuText.SSpiritTopMenuText>
{
    public static TableRows<int, SSpiritTopMenuText>? mSpiritTopMenuTextStructDic => Rows;

    public struct SSpiritTopMenuText
    {
        public int mSPIRIT_TOP_MENU_ID;
        public string mSpiritTopMenu;
    }
}

/// <summary>What a spirit says after a power-up, and after one that went twice as well.</summary>
[Folder("Text")]
public abstract class CSpiritPowerUpText : Table<CSpiritPowerUpText.SSpiritPowerUpText>
{
    public static TableRows<int, SSpiritPowerUpText>? mSpiritPowerUpTextStructDic => Rows;

    public struct SSpiritPowerUpText
    {
        public int mSPIRIT_POWER_UP_ID;
        public string mSpiritPowerUp1, mSpiritSpecialPowerUp1;
    }
}

/// <summary>What a spirit says as it evolves.</summary>
[Folder("Text")]
public abstract class CSpiritEvolutionText : Table<CSpiritEvolutionText.SSpiritEvolutionText>
{
    public static TableRows<int, SSpiritEvolutionText>? mSpiritEvolutionTextStructDic => Rows;

    public struct SSpiritEvolutionText
    {
        public int mSPIRIT_EVOLUTION_ID;
        public string mSpiritEvolution;
    }
}
