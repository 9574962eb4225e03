namespace Mossbell.Game;

public struct PlayerSpiritParameter
{
    public int mSpiritId;
    public int mLevel, mExp;
    public int mSkillLevel, mSkillExp;
    /// <summary>Unix seconds.</summary>
    public long mTimeGet;

    /// <summary>What stands for no spirit.</summary>
    public void Initialize() => (mSpiritId, mLevel, mExp, mSkillLevel, mSkillExp) = (-1, 0, -1, 0, -1);
}
