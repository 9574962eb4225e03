/*
 * Decides what the player is shown on arrival and during play: tutorials, the login bonus, the
 * question about a review, waiting spirit talks, the time shortcut and a nightly effect.
 * ProcessInfo picks one step on arrival, and BeginFreePlay looks for what is left before the
 * player is free. Whatever opens a window puts the town into waiting with SetWaittingUI, and most
 * callbacks that close one end in Resumption. Completion flags in the player data keep a tutorial
 * from being told twice.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.CQuestEnum.QUEST_STATUS;
using static Mossbell.Game.CQuestEventDefine.QUEST_EVENT_ENUM;
using static Mossbell.Game.CTutorialData.TUTORIAL_TYPE;

namespace Mossbell.Game;

// What the player is told when they arrive, one thing at a time, and what else the town asks them.
public sealed partial class MyTownManager
{
    /// <summary>
    /// These two quests gate the steps in ProcessInfo: before the first is complete only the world
    /// tutorial can appear, and before the second is complete the story tutorial is held back.
    /// </summary>
    const int FirstQuest = 100101, VillagersQuest = 300401;
    const int ShortcutSeconds = 1800;

    bool IsComplete(int quest_id) => mPlayerDataManager.GetQuestStatus(quest_id) == QUEST_COMPLETE;

    void ProcessInfo()
    {
        // The order of the branches is the order of telling, and one call takes exactly one of
        // them. This test comes first because it may open a window itself.
        if (CheckWorldTutorial())
        {
            SetWaittingUI();
            mUIButtonControllerWorld.SetInteractable(true);
        }
        else if (!IsComplete(FirstQuest)) mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
        else if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_VILLAGER_01)) TellOnArrival(TUTORIAL_VILLAGER_01);
        else if (!IsComplete(VillagersQuest) || mPlayerDataManager.GetQuestStatus(TUTORIAL_RESTRICT_END) != QUEST_ENABLE)
        {
            SetWaittingUI();
            mTownLoginBonusManager.CheckLoginBonus();
        }
        else if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_STORY_01)) mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
        else TellOnArrival(TUTORIAL_STORY_01);
    }

    void TellOnArrival(CTutorialData.TUTORIAL_TYPE tutorial)
    {
        // Tell sets the flag before it runs this callback, so the save already contains it. The
        // login bonus waits until the tutorial is closed, so the two don't overlap.
        Tell(tutorial, () =>
        {
            mPlayerDataManager.SavePlayerData();
            mTownLoginBonusManager.CheckLoginBonus();
        });
        SetWaittingUI();
    }

    /// <summary>It counts as told once the player has closed it.</summary>
    void Tell(CTutorialData.TUTORIAL_TYPE tutorial, Action after) => new TutorialManager().Open(tutorial, () =>
    {
        mPlayerDataManager.SetTutorialCompleteFlag(tutorial, true);
        after();
    }, false);

    /// <summary>In a new game the way leads out to the lands first, if there are any.</summary>
    bool CheckWorldTutorial()
    {
        if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_WORLD_01) || !SceneStateManager.HasScene(DefineScene.SCENE.WORLD)) return false;
        // Somebody who has finished the first quest no longer needs this tutorial; it is marked as
        // told without being shown, and the caller goes on to its next branch.
        if (IsComplete(FirstQuest))
        {
            mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_WORLD_01, true);
            return false;
        }
        // The arrow and the cover appear only after the tutorial is closed.
        Tell(TUTORIAL_WORLD_01, static () =>
        {
            var guide = new TutorialManager();
            guide.CreateArrow(420, 115, 1, 1);
            guide.CreateCover(420, 165, 100, 90);
        });
        return true;
    }

    /// <summary>After the first thing to tell, what else there is; then the player is free.</summary>
    void BeginFreePlay()
    {
        bool isInShop = mTownData.mTOWN_AREA is CTownData.TOWN_AREA.CARPENTER or CTownData.TOWN_AREA.FURNITURE or CTownData.TOWN_AREA.ITEM or CTownData.TOWN_AREA.LOTTERY or CTownData.TOWN_AREA.COLOR;
        // The checks run in turn and stop at the first that opens a window, which then resumes the
        // town itself when it closes. Inside a shop nothing is checked and Resumption isn't called
        // here.
        if (!isInShop && !CheckReview() && !CheckCarpenterTutorial()) Resumption();
    }

    bool CheckCarpenterTutorial()
    {
        // Extending comes before building, so with both due the first call tells of extending and
        // a later call of building. Each needs its gate quest complete and its own flag unset.
        foreach (var (gate, tutorial) in ((CQuestEventDefine.QUEST_EVENT_ENUM, CTutorialData.TUTORIAL_TYPE)[])[(OPEN_EXTEND, TUTORIAL_BUILDING_EXTEND_01), (OPEN_BUILD, TUTORIAL_BUILDING_01)])
        {
            if (mPlayerDataManager.GetQuestStatus(gate) != QUEST_COMPLETE || mPlayerDataManager.IsTutorialComplete(tutorial)) continue;
            Tell(tutorial, () =>
            {
                Resumption();
                mPlayerDataManager.SavePlayerData();
            });
            SetWaittingUI();
            return true;
        }
        return false;
    }

    // ---- whether they like the game ----

    /// <summary>Asked once, whatever the answer.</summary>
    bool CheckReview()
    {
        if (mPlayerDataManager.GetQuestStatus(REVIEW) != QUEST_COMPLETE || mPlayerDataManager.IsTutorialComplete(REVIEW_01)) return false;
        // If the window can't be opened the flag stays unset, so the question can come again
        // another time.
        if ((UIManager.Open(DefineUI.UI_CALL_DEFINITION.REVIEW) as UIReviewManager)?.GetReviewController() is not { } review) return false;
        // Two steps: the first answer leads to the second page or the third, and there the player
        // either follows a link or just closes. Both ways end in Close, which resumes the town.
        review.SetReview01(() => review.SetReview02(() => Visit(CLinkUrl.LINK_ENUM.REVIEW_ANDROID), Close), () => review.SetReview03(() => Visit(CLinkUrl.LINK_ENUM.INQUIRY_SITE), Close));
        // Set and saved while the window is still open, so leaving the game without an answer
        // doesn't bring the question back.
        mPlayerDataManager.SetTutorialCompleteFlag(REVIEW_01, true);
        SetWaittingUI();
        mPlayerDataManager.SavePlayerData();
        return true;

        void Visit(CLinkUrl.LINK_ENUM site)
        {
            Device.OpenLink(CLinkUrl.GetData(site).Address);
            Close();
        }

        void Close()
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.REVIEW);
            Resumption();
        }
    }

    // ---- spirits and the landmark ----

    void CheckSpiritTalk()
    {
        // A new list each time, since the button keeps the one it gets. An empty list is handed
        // over too, because that hides the button.
        var talks = new List<int>();
        foreach (var (id, talk) in CSpiritTalkData.mSpiritTalkDataStructDic ?? [])
            if (!mPlayerDataManager.IsSpiritTalkChecked(id) && IsThere(talk.mSpiritId1) && IsThere(talk.mSpiritId2) && IsThere(talk.mSpiritId3)) talks.Add(id);
        mUIButtonSpiritTalkController.SetStatus(talks);

        // A negative id is an unused place in the talk and counts as there. Otherwise the spirit's
        // chapter must exist and the player data must return 0 or more for the spirit.
        bool IsThere(int spirit) => spirit < 0
            || CSpiritData.GetData(spirit) is var row && PlayerDataManager.ExistChapter(row.mChapterId, row.mChapterIdEn) && mPlayerDataManager.CheckEvolutionAfterSpiritHave(spirit) >= 0;
    }

    /// <summary>The player has a first landmark and doesn't know yet what to do with it.</summary>
    public bool CheckGetSymbolLayoutObject()
    {
        if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_SYMBOL_01)) return false;
        // One landmark piece is enough, and it may turn up under either of the two values of the
        // second argument.
        foreach (var (id, piece) in CLayoutObjectData.mLayoutObjectDataStructDic ?? [])
            if (piece.mObjectCategory == CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK && (mPlayerDataManager.GetLayoutObjectNum(id, 0) >= 1 || mPlayerDataManager.GetLayoutObjectNum(id, 1) >= 1)) return true;
        return false;
    }

    // ---- half an hour less to wait ----

    public void OpenShortcutTime(int building_anchor_id, Action? decide_func)
    {
        if ((UIManager.Open(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_01) as UIWindowDialog01Manager)?.GetWindowDialog01Controller() is not { } dialog) return;
        int item = CItemDefine.GetData(CItemDefine.ITEM_ENUM.REDUCTION_MID).mItemId, count = mPlayerDataManager.GetItemParamById(item).mCount;
        dialog.Open(DefineUI.UI_DIALOG_01_TYPE.ITEM_CONSUME);
        dialog.SetTextDialog(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_TIME_SHORTCUT));
        dialog.SetItem(item);
        dialog.SetTextItemNumConsumePre(count);
        dialog.SetTextItemNumConsumePost(count - 1);
        dialog.SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        dialog.SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000003));
        // The item is spent only here, after OK; cancelling changes nothing. Both buttons resume
        // the town.
        dialog.SetFuncButtonLeftOK(() =>
        {
            Shorten(building_anchor_id, item, decide_func);
            Resumption();
        });
        dialog.SetFuncButtonRightCancel(Resumption);
        SetWaittingUI();
    }

    void Shorten(int anchor, int item, Action? after)
    {
        var site = mPlayerDataManager.GetBuildingParam(anchor);
        // The dialog may stay open for long, so the site is checked again now. If building has
        // ended, no item is taken and decide_func isn't called.
        if (!site.mIsBuild || site.mTimeEnd <= ServerInfoManager.Instance.last_server_utime) return; // it was finished meanwhile
        mPlayerDataManager.RemoveItemList([new() { item_id = item, num = 1 }]);
        // The changed copy has to be written back to take effect. The new end may lie in the past:
        // at server time 10000 an end of 11000 becomes 9200, and the building is due at once.
        mPlayerDataManager.SetBuildingParam(anchor, site with { mTimeEnd = site.mTimeEnd - ShortcutSeconds });
        after?.Invoke();
    }

    // ---- something large passes at night ----

    const int NightHour = 2;

    /// <summary>
    /// The largest date has hour 23, so the first check after arrival can't count as passing two,
    /// even if it is already past two.
    /// </summary>
    DateTime mDateTimePrev = DateTime.MaxValue;
    SceneObject? mObjectWork;

    /// <summary>Once, when the clock passes two, after the ogre has found his peace.</summary>
    void CheckOgre()
    {
        var now = TimeSupervision.GetDateTime(TimeSupervision.GetUnixTime());
        // The earlier check must fall in hour 0 or 1 and this one in hour 2: 01:59:59 followed by
        // 02:00:00 passes, 02:00:00 followed by 02:00:01 doesn't. The last test rules out a clock
        // that was set back.
        bool passes = mDateTimePrev.Hour < NightHour && now.Hour == NightHour && mDateTimePrev < now;
        // Updated before the quest is looked at, so a passing that came too early is used up and
        // isn't made good later that night.
        mDateTimePrev = now;
        if (!passes || mPlayerDataManager.GetQuestStatus(OGRE_DEAD) != QUEST_COMPLETE) return;
        mObjectWork = EffectManager.Play(CEffectDefine.EFFECT_ENUM.MYTOWN_SUB);
        mObjectWork.Alive()?.SetParent(mGroundTransform.Object);
    }
}
