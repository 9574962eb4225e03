namespace Mossbell.Game;

/// <summary>Pages outside the game, for Japanese and for English.</summary>
[Folder("Common")]
public abstract class CLinkUrl : Table<CLinkUrl.SLinkUrl>
{
    public static TableRows<int, SLinkUrl>? mLinkUrlStructDic => Rows;

    public enum LINK_ENUM { REVIEW_IOS, REVIEW_ANDROID, INQUIRY_SITE, FAQ_SITE, INFO_SITE, TERMS_SITE, PRIVACY_POLICY_SITE, SITE_TOP = 9, MAX }

    public struct SLinkUrl
    {
        public LINK_ENUM mLINK_ENUM;
        public string? mText, mTextEn;

        public readonly string? Address => GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP ? mText : mTextEn;
    }
}

/// <summary>Which versions of the game are alive on each kind of device. Nothing fills it in this edition.</summary>
public abstract class CVersionData : Table<string, CVersionData.SVersionData>
{
    public static TableRows<string, SVersionData>? mVersionDataStructDic => Rows;

    public struct SVersionData
    {
        public string mVersion;
        public bool mIsActiveAndroid, mIsActiveiOS, mIsActiveOther;
    }
}
