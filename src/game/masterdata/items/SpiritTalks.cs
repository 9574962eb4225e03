namespace Mossbell.Game;

/// <summary>Short talks between one to three spirits.</summary>
[Folder("SpiritTalk")]
public abstract class CSpiritTalkData : Table<CSpiritTalkData.SSpiritTalkData>
{
    public static TableRows<int, SSpiritTalkData>? mSpiritTalkDataStructDic => Rows;

    public struct SSpiritTalkData
    {
        public int mSPIRIT_TALK_ID;
        [KeyOf<CSpiritData>] public int mSpiritId1, mSpiritId2, mSpiritId3;
        [KeyOf<CSpiritTalkTitleText>, Needed] public int mSpiritTalkTitleId;
        public string mTextPath; // without the language's ending
        [KeyOf<CSoundBgmResourceData>, Needed] public int mSoundBgmResourceId;
        [KeyOf<CSpiritData>, Needed] public int mIconSpiritId;

        /// <summary>Who takes part, in the order by which messages name their speaker.</summary>
        public readonly int[] SpiritIds => Array.FindAll([mSpiritId1, mSpiritId2, mSpiritId3], static id => id >= 0);
    }
}

/// <summary>The messages of the talk that is being played; each talk has a file of its own.</summary>
[Counted]
public abstract class CSpiritTalkText : Table<CSpiritTalkText.SSpiritTalkText>
{
    public static TableRows<int, SSpiritTalkText>? mSpiritTalkTextStructDic => Rows;

    public struct SSpiritTalkText
    {
        public int mSPIRIT_TALK_MESSAGE_ID;
        public int mSpiritIndex; // who speaks, counted from 1
        public string mText;
    }
}

[Folder("Text")]
public abstract class CSpiritTalkTitleText : Table<CSpiritTalkTitleText.SSpiritTalkTitleText>
{
    public static TableRows<int, SSpiritTalkTitleText>? mSpiritTalkTitleTextStructDic => Rows;

    public struct SSpiritTalkTitleText
    {
        public int mSPIRIT_TALK_TITLE_ID;
        public string mSpiritTalkTitle;
    }
}
