using System.Text.Json.Serialization;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The player during one run through a stage, over all its floors. Copies share the lists and arrays.</summary>
public struct FieldPlayerParameter
{
    public int mHp, mMaxHp, mAttackPower, mDefencePower;
    /// <summary>From fire to dark.</summary>
    public int[]? mArrayElementPower;
    public int mMana;
    public List<FieldCharacterAddStatusParameter>? mListAddStatus;
    /// <summary>The statuses of the spirit link wait until the player is in danger.</summary>
    public bool mIsLinkStartDanger;
    public List<FieldPlayerAddStatusLinkParameter>? mListAddStatusLink;
    public PlayerSpiritParameter[]? mArraySpirit;
    public int[]? mArrayFieldVillagerId;
    public PlayerLoveParameter[]? mArrayFieldVillagerParam;
    public int[]? mArrayFieldVillagerSkillId;
    public int mGoldGained, mExpGained;
    public List<int>? mListItemId;
    /// <summary>How many of each monster were defeated.</summary>
    [JsonIgnore] public Dictionary<int, int>? mDictionaryDefeatEnemy;
    public int mTreeCount, mTreasureBoxCount, mTurnCount;
    /// <summary>From 1.</summary>
    public int mFloorCount;
    public bool[]? mArrayAttainMissionFlag;
    public int[]? mArrayAttainMissionNum;
    public bool mIsNoDamage;
    public int mStageTotalTreeNum, mStageTotalTreasureBoxNum;
    public int mStepCountMinigame01, mItemCountMinigame01;
    public bool mIsClear;
    public bool mIsTutorial;

    public void Initialize() => this = new()
    {
        mArrayElementPower = new int[5],
        mListAddStatus = [],
        mListAddStatusLink = [],
        mArraySpirit = new PlayerSpiritParameter[DefineSpirit.SPIRIT_EQUIP_NUM],
        mArrayFieldVillagerId = [-1, -1],
        mArrayFieldVillagerParam = new PlayerLoveParameter[2],
        mArrayFieldVillagerSkillId = [-1, -1],
        mListItemId = [],
        mDictionaryDefeatEnemy = [],
        mArrayAttainMissionFlag = new bool[2],
        mArrayAttainMissionNum = new int[2],
        mIsNoDamage = true,
    };
}

/// <summary>A status on somebody on the board, for some more turns.</summary>
public struct FieldCharacterAddStatusParameter
{
    public CAddStatusData.ADD_STATUS mAddStatus;
    public bool mIsStarted;
    public int mPower, mCount;
    [JsonIgnore] public SceneObject? mEffectObject, mEffectObjectFrog, mEffectObjectZombie;

    public void Initialize() => this = default;
    public void InitializeWithoutObject() => mPower = mCount = 0;
}

public struct FieldPlayerAddStatusLinkParameter
{
    public CAddStatusLinkData.ADD_STATUS_LINK mAddStatusLink;
    public int mPower;
}
