/*
 * Checks what the player sees of their own figures, settings, name and photos. The gauges for
 * experience, gold and affection share one pattern: SetStatus gives the figures to start from,
 * SetStatusAfter those to arrive at, a SetState call starts the movement, and IsWait tells that it
 * is over. The other tests go through whole windows by taps and keys, and compare what the player
 * data holds afterwards. Player is shared by all of them, so each test puts the values it depends
 * on there first or reads them before it acts.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

public class PlayerScreenTests : ScreenStage
{
    static UIStatusBarController ShowBar()
    {
        var bar = UIManager.GetStatusBar();
        bar.SetActive(true);
        return bar.Get<UIStatusBarController>()!;
    }

    const string BAR = "UI_StatusBar/Controller/";

    [Fact]
    public void Experience_runs_through_every_level_that_it_brings()
    {
        var bar = ShowBar();
        bar.SetStatus(Player.GetPlayerData());
        // Level 1 takes 40 and level 2 takes 55, so 105 points bring two levels and leave 10 in
        // the third.
        Player.IncreaseExp(40 + 55 + 10);
        bar.SetStatusAfter(Player.GetPlayerData());
        bar.SetStateExpMove();
        for (int level = 2; level <= 3; level++)
        {
            // The gauge halts at each new level until its window is tapped away, so two levels
            // need two taps.
            StepUntil(static () => IsOpen(LEVEL_UP), 100);
            Step(60);
            Assert.Equal($"Lv. {level}", TextOf("UI_LevelUp/Controller/Leve/Text_Level"));
            Tap(Middle);
            Assert.False(IsOpen(LEVEL_UP));
        }
        StepUntil(bar.IsWait, 100);
        Assert.Equal("Lv. 3", TextOf(BAR + "Level/Text_Level"));
        // The text counts what is still missing, so it ends with the need of level 3 less the 10
        // points already there.
        int next = CPlayerLevelData.GetData(3).mNext;
        Assert.Equal(10f / next, bar.GetExpGaugeRate(), 0.001f);
        Assert.EndsWith($"{next - 10}", bar.GetExpGaugeText());
    }

    [Fact]
    public void Gold_is_counted_up_and_down_to_the_last_coin()
    {
        var bar = ShowBar();
        // Covers no change, a difference of a few coins, large steps in both directions, and the
        // whole range up and down.
        foreach (var (from, to) in new[] { (100, 100), (100, 103), (100, 12345), (12345, 7), (0, DefineCommon.GOLD_MAX), (DefineCommon.GOLD_MAX, 0) })
        {
            bar.SetStatus(new() { mLevel = 1, mGold = from });
            bar.SetStatusAfter(new() { mLevel = 1, mGold = to });
            bar.SetStateMoneyMove();
            // Lets the counting begin before IsWait is asked.
            Step(2);
            StepUntil(bar.IsWait, 100);
            // The number is shown in groups, and nothing at all is shown as "0".
            Assert.Equal(to.ToString("#,0"), TextOf(BAR + "Money/Text_Money"));
        }
    }

    [Fact]
    public void Affection_runs_through_its_levels_and_stops_at_the_highest()
    {
        Player.AddLoveParam(11, true);
        // The gauge is built without its layout, so the texts that it writes to are set by hand.
        var gauge = new SceneObject("gauge").Add<UILoveGaugeController>();
        var text = gauge.mTextLoveExpGauge = new SceneObject("text").Add<Text>();
        var relation = gauge.mTextRelation = new SceneObject("relation").Add<Text>();
        gauge.SetCharacterId(11);
        gauge.SetStatus(Player.GetLoveParam(11));
        // Two levels of 20 and 40, and 5 points into the third.
        Player.IncreaseLoveExp(11, 20 + 40 + 5);
        gauge.SetStatusAfter(Player.GetLoveParam(11));
        gauge.SetStateLoveMove();
        for (int levels = 0; levels < 2; levels++)
        {
            StepUntil(gauge.IsLevelUp, 100);
            Step(60);
            Tap(Middle);
        }
        StepUntil(gauge.IsWait, 100);
        // The two 65s are different figures: here 70 - 5 are still missing, while GetGainedExp
        // returns the sum 20 + 40 + 5.
        Assert.EndsWith("65", text.Value); // the third level needs 70
        Assert.Equal(UILovelityLevelUpController.RelationOf(2), relation.Value);
        Assert.Equal(65, gauge.GetGainedExp());

        int highest = PlayerDataManager.GetLovelityMaxLevel();
        gauge.SetStatus(new() { mLevel = highest });
        // At the highest level there is nothing left to count, so a fixed text takes the place of
        // the number.
        Assert.Equal(UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0004005), text.Value);
    }

    [Fact]
    public void Settings_ask_only_when_something_has_changed_and_drop_it_on_no()
    {
        const string SCREEN = "UI_Configuration/Controller/Information/Contents/";
        var settings = new PlayerConfigurationParameter { mVolumeBGM = 53, mVolumeSE = 59 };
        Player.SetConfigurationParam(settings);
        var flow = new PlayerConfigurationManager();
        flow.Initialize();
        int closed = 0;
        flow.SetFuncClosed(() => closed++);

        // Goes once through the settings: opens them, makes the change and presses return. Whether
        // a question then waits is left to the caller.
        void OpenAnd(Action change)
        {
            flow.Open();
            Step(20);
            change();
            Tap("UI_Window_Menu_02/Controller/Button_Return");
            Step(20);
        }

        OpenAnd(static () => { });
        // Nothing was changed, so the window closes without a question. The count of closings goes
        // up by one in each round, whichever way it ends.
        Assert.Equal((1, false, settings), (closed, IsOpen(CONFIGURATION), Player.GetConfigurationParam()));

        OpenAnd(static () => Find(SCREEN + "Volume/BGM/Slider").Get<Slider>()!.Value = 0.2f);
        // A new volume is heard and shown at once, before anybody has agreed to keep it.
        Assert.Equal("20%", TextOf(SCREEN + "Volume/BGM/Text_Num"));
        Assert.Equal(0.2f, SoundManager.mBGMVolumeMaster, 0.001f);
        Tap("UI_Window_Dialog_02/Controller/Button_Cancel");
        Assert.Equal((2, false, settings), (closed, IsOpen(CONFIGURATION), Player.GetConfigurationParam()));
        // "No" must also bring back the sound itself, from 0.2 to the stored 53 percent.
        Assert.Equal(0.53f, SoundManager.mBGMVolumeMaster, 0.001f);

        OpenAnd(static () => Tap(SCREEN + "Production/Toggle_Button"));
        Tap("UI_Window_Dialog_02/Controller/Button_OK");
        // Only the switched setting may differ; the volumes stay as they were.
        Assert.Equal((3, false, settings with { mIsProductionSkippedSkill = true }), (closed, IsOpen(CONFIGURATION), Player.GetConfigurationParam()));
    }

    [Fact]
    public void A_name_has_eight_letters_and_is_never_empty()
    {
        // "Longfellow" is cut after its eighth letter. Spaces alone count as empty, and then the
        // name offered at the start is kept.
        foreach (var (typed, expected) in new[] { ("Clover", "Clover"), ("Longfellow", "Longfell"), ("   ", ""), ("", "") })
        {
            var screen = ((UIPlayerNameInputManager)UIManager.Open(NAME_INPUT)!).GetUINameInputController()!;
            screen.SetNameInput();
            // Read anew in each round and before typing, because the round before may have changed
            // the name.
            string usual = Find("UI_NameInput/Controller/Name/InputField_Name").Get<TextEntry>()!.Value;
            Step(20);
            Tap("UI_NameInput/Controller/Name/InputField_Name");
            // Ten presses empty the field, since a name has at most eight letters.
            for (int i = 0; i < 10; i++) { Keyboard.Press(Key.Backspace); Keyboard.Release(Key.Backspace); }
            Keyboard.Type(typed);
            // Enter ends the typing, so that the next tap goes to the button.
            Keyboard.Press(Key.Enter);
            Keyboard.Release(Key.Enter);
            Step(2);
            Tap("UI_NameInput/Controller/Name/Button_OK");
            Assert.False(IsOpen(NAME_INPUT));
            Assert.Equal(expected.Length > 0 ? expected : usual, Player.GetPlayerCharacterName());
        }
    }

    [Fact]
    public void A_photo_is_kept_once()
    {
        var photo = new PlayerPhotoWindowManager();
        bool isClosed = false;
        photo.SetFuncClosed(() => isClosed = true);
        photo.Open(true, false);
        Step(30);
        Tap("UI_Photo/Controller/Button/Button_Cooperation");
        Tap("UI_Photo/Controller/Button/Button_Save");
        // Both buttons need the picture as a file, but only one is written, and it is the one that
        // was shown.
        Assert.Equal(Machine.ShownFiles, Machine.SavedPictures);
        Assert.Single(Machine.SavedPictures);
        Step(20);
        // The message about saving lies over the photo window and has to go before that can be
        // closed.
        Tap("UI_Window_Dialog_02/Controller/Button_Center");
        Tap("UI_Photo/Controller/Button/Button_Close");
        Assert.True(isClosed);
    }
}
