namespace Mossbell.Game;

/// <summary>What the running event is about; without one the quest is -1.</summary>
public struct PlayerEventParameter
{
    public DefineEvent.MODE mMode;
    /// <summary>The character whose talk started it.</summary>
    public int mTriggerId;
    public int mQuestId, mQuestProgress;
    public DefineScene.SCENE mNextScene;

    public void Initialize() => InitializeQuest(-1, DefineEvent.MODE.NONE, mTriggerId, 10, DefineScene.SCENE.NONE);

    public void InitializeQuest(int quest_id, DefineEvent.MODE mode, int trigger_id, int progress, DefineScene.SCENE next_scene) =>
        (mQuestId, mMode, mTriggerId, mQuestProgress, mNextScene) = (quest_id, mode, trigger_id, progress, next_scene);
}

/// <summary>A quest whose events are to be seen again.</summary>
public struct PlayerReplayEventParameter
{
    public int mReplayQuestId;
    public bool mIsQuestComplete;

    public void Initialize() => (mReplayQuestId, mIsQuestComplete) = (-1, false);
}
