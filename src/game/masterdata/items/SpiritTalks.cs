namespace Mossbell.Game;

/// <summary>Short talks between one to three spirits.</summary>
public abstract class CSpiritTalkData : Table<CSpiritTalkData.SSpiritTalkData>
{
    public struct SSpiritTalkData
    {
        public int mSPIRIT_TALK_ID;
        public int mSpiritId1, mSpiritId2, mSpiritId3;
        public int mSpiritTalkTitleId;
        public string mTextPath; // without the language's ending
        public int mSoundBgmResourceId;
        public int mIconSpiritId;
    }
}

/// <summary>The messages of the talk that is being played; each talk has a file of its own.</summary>
public abstract class CSpiritTalkText : Table<CSpiritTalkText.SSpiritTalkText>
{
    public struct SSpiritTalkText
    {
        public int mSPIRIT_TALK_MESSAGE_ID;
        public int mSpiritIndex; // who speaks, counted from 1
        public string mText;
    }
}

public abstract class CSpiritTalkTitleText : Table<CSpiritTalkTitleText.SSpiritTalkTitleText>
{
    public struct SSpiritTalkTitleText
    {
        public int mSPIRIT_TALK_TITLE_ID;
        public string mSpiritTalkTitle;
    }
}
