/*
 * Checks that progress survives saving, loading and mishaps to the files: damage, a power cut, a
 * full disk, files swapped or put back by hand. The game keeps its newest save and the one before
 * it in two files. Start makes a new PlayerDataManager, which stands for a restart and reads those
 * files, and Save writes a player of a given level, so the level read later tells which save was
 * taken. PlayerDataManager.Disk is static and stays set for the managers that follow.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class SaveTests : Stage
{
    /// <summary>
    /// Name is the newest save and Backup the one before it: after saving 7 and then 8, Name holds
    /// 8 and Backup 7.
    /// </summary>
    const string Name = "Ruroz_Avi_vuv_Eduzozu_New.json", Backup = "Ruroz_Avi_vuv_Eduzozu_New_2.json";

    string FileOf(string name) => Path.Combine(Machine.DataFolder, name);
    string[] Unreadable => Directory.GetFiles(Machine.DataFolder, "*.unreadable-*");

    /// <summary>The game starts anew.</summary>
    static PlayerDataManager Start()
    {
        var player = new SceneObject("player").Add<PlayerDataManager>();
        player.SetupPlayerData(static () => { });
        return player;
    }

    static void Save(PlayerDataManager player, int level)
    {
        // The data is made anew each time, so two saves differ in little but the level.
        // mIsInitialized marks a game that has begun.
        player.SetPlayerData(new() { mIsInitialized = true, mLanguageType = GameMain.LANGUAGE, mLevel = level });
        player.SavePlayerData();
    }

    /// <summary>
    /// Two games count as equal when the text that would be saved is equal. Fields that are not
    /// serialized do not show up here.
    /// </summary>
    static string TextOf(PlayerData data) => RecordJson.Write(PlayerDataSave.Serialize(data));

    [Fact]
    public void Everything_comes_back_and_saving_it_again_gives_the_same_file()
    {
        var player = Start();
        player.SetPlayerData(LongGame.Make());
        player.SavePlayerData();
        var first = File.ReadAllBytes(FileOf(Name));
        player = Start();
        Assert.Equal(TextOf(LongGame.Make()), TextOf(player.GetPlayerData()));
        player.SavePlayerData();
        // Equal bytes also mean that nothing in the file may depend on the time or on chance.
        Assert.Equal(first, File.ReadAllBytes(FileOf(Name)));
    }

    [Fact]
    public void A_long_game_is_saved_and_loaded_quickly()
    {
        var player = Start();
        player.SetPlayerData(LongGame.Make());
        // The quickest of 15 runs is measured, in milliseconds, so that a first slow run or a busy
        // machine does not fail the test.
        Assert.InRange(Quickest(player.SavePlayerData), 0, 30);
        Assert.InRange(Quickest(() => player.LoadPlayerData()), 0, 100);

        static double Quickest(Action work) => Enumerable.Range(0, 15).Min(_ =>
        {
            long start = System.Diagnostics.Stopwatch.GetTimestamp();
            work();
            return System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
    }

    [Fact]
    public void The_file_is_one_text_after_its_length()
    {
        Save(Start(), 7);
        var bytes = File.ReadAllBytes(FileOf(Name));
        int length = 0, start = 0;
        // The length stands in front as BinaryWriter puts it: seven bits to a byte, lowest first,
        // with the top bit set while more bytes follow. Bytes 172 and 2 give 44 + (2 << 7) = 300,
        // and start ends on the first byte of the text.
        do length |= (bytes[start] & 127) << (7 * start); while (bytes[start++] > 127);
        Assert.Equal(bytes.Length - start, length);
        var text = Crypt.Decrypt(System.Text.Encoding.ASCII.GetString(bytes[start..]))!.TrimEnd('\0');
        Assert.StartsWith("{\n  \"mPlayerData\": {\n    \"mIsStarted\": false,\n    \"mIsForcedToDownloadBundle\": false,", text.ReplaceLineEndings("\n"));
        Assert.EndsWith("\"mListFavoriteFurniture2\": []\n}", text.ReplaceLineEndings("\n"));
        Assert.DoesNotContain("mArraySpiritDeck", text);
    }

    /// <summary>
    /// The first start takes Japanese from the machine and saves it. After the machine has changed
    /// to English, the saved language wins only if the game had begun.
    /// </summary>
    [Theory, InlineData(true, BinaryDataSetter.LANGUAGE_TYPE.JP), InlineData(false, BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void The_language_comes_with_the_save_of_a_begun_game(bool hasBegun, BinaryDataSetter.LANGUAGE_TYPE language)
    {
        Machine.Language = "ja";
        var player = Start();
        player.SetPlayerData(new() { mIsInitialized = hasBegun, mLanguageType = GameMain.LANGUAGE });
        player.SavePlayerData();
        Machine.Language = "en";
        Start();
        Assert.Equal(language, GameMain.LANGUAGE);
    }

    [Fact]
    public void A_power_cut_at_any_moment_costs_no_more_than_the_last_save()
    {
        // The fixed seed makes the cuts fall at the same places in every run.
        var random = new Random(5);
        Save(Start(), 1);
        int kept = 1, losses = 0;
        for (int level = 2; level < 500; level++)
        {
            // The disk gets 0 to 4 steps before the power goes, so a cut can strike while loading,
            // at any stage of a save, or not at all.
            PlayerDataManager.Disk = new FailingDisk(random) { StepsLeft = random.Next(5) };
            try
            {
                var player = Start();
                // A cut may also strike after the new save is in place. With 5 kept and the save
                // of 6 cut, the next round may read 5 or 6, but not 4.
                Assert.InRange(player.GetLevel(), kept, level - 1);
                // Once a level has been read, it must not be lost later, so it becomes the new
                // lower bound.
                kept = player.GetLevel();
                Save(player, level);
                kept = level;
            }
            catch (PowerCut) { losses++; }
        }
        // There are 498 rounds. The lower bound makes sure that the cuts really happen and the
        // test does not pass for want of them.
        Assert.InRange(losses, 300, 498);
        Assert.Empty(Unreadable);
    }

    [Fact]
    public void A_full_disk_leaves_the_saves_alone()
    {
        Save(Start(), 7);
        Save(Start(), 8);
        PlayerDataManager.Disk = new FailingDisk(new(1)) { IsFull = true };
        var player = Start();
        Save(player, 9);
        Save(player, 10);
        Assert.Equal(["Error:セーブ失敗. No space left on device", "Error:セーブ失敗. No space left on device"], TakeErrors());
        // With a working disk again, both files are looked at: 8 is still the newest and, once
        // that is deleted, 7 is still the backup. The failed saves of 9 and 10 touched neither.
        PlayerDataManager.Disk = new();
        Assert.Equal(8, Start().GetLevel());
        File.Delete(FileOf(Name));
        Assert.Equal(7, Start().GetLevel());
    }

    /// <summary>
    /// The first four spoil the file itself. The last two are properly encrypted and have the right
    /// length, so only a look at the content can turn them down.
    /// </summary>
    public static TheoryData<string, Func<byte[], byte[]>> Damages => new()
    {
        { "emptied", static _ => [] },
        { "cut short", static file => file[..(file.Length / 2)] },
        { "a byte short", static file => file[..^1] },
        { "something else", static _ => [.. "{ \"mPlayerData\": {} }"u8] },
        { "other shape", static _ => Wrap("""{ "mPlayerData": { "mLevel": "ninth" } }""") },
        { "without decks", static _ => Wrap("""{ "mPlayerData": { "mLevel": 9 } }""") },
    };

    static byte[] Wrap(string text)
    {
        var file = new MemoryStream();
        // Writing a string with BinaryWriter puts its length in front, the same form the game's
        // own save has.
        new BinaryWriter(file).Write(Crypt.Encrypt(text));
        return file.ToArray();
    }

    [Theory, MemberData(nameof(Damages))]
    public void A_damaged_save_is_kept_aside_and_the_one_before_it_is_taken(string _, Func<byte[], byte[]> damage)
    {
        Save(Start(), 7);
        Save(Start(), 8);
        var damaged = damage(File.ReadAllBytes(FileOf(Name)));
        File.WriteAllBytes(FileOf(Name), damaged);

        var player = Start();

        Assert.Equal((7, true), (player.GetLevel(), player.IsProgressLost));
        // The damaged bytes are kept unchanged under another name, and only once.
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Unreadable)));
        Assert.Contains("It is kept as", TakeErrors()[^1]);
        // The backup is put in the place of the damaged save, which is why the next start finds
        // nothing wrong and reports no loss again.
        Assert.Equal(File.ReadAllBytes(FileOf(Backup)), File.ReadAllBytes(FileOf(Name)));
        Assert.False(Start().IsProgressLost);
    }

    [Fact]
    public void No_flipped_bit_passes_unnoticed()
    {
        Save(Start(), 7);
        Save(Start(), 8);
        string newest = TextOf(Start().GetPlayerData());
        var whole = File.ReadAllBytes(FileOf(Name));
        var random = new Random(3);
        for (int i = 0; i < 300; i++)
        {
            var damaged = whole.ToArray();
            damaged[random.Next(whole.Length)] ^= (byte)(1 << random.Next(8));
            File.WriteAllBytes(FileOf(Name), damaged);
            var player = Start();
            // A flip must either be noticed, which gives level 7 from the backup, or leave the
            // content exactly as it was. A game that loads with a changed value fails here.
            Assert.True(player.GetLevel() == 7 || TextOf(player.GetPlayerData()) == newest);
        }
        TakeErrors();
    }

    [Fact]
    public void The_newest_save_is_found_when_it_changed_places_with_the_backup()
    {
        Save(Start(), 7);
        Save(Start(), 8);
        // Three moves swap the two files, leaving 7 under Name and 8 under Backup.
        File.Move(FileOf(Name), FileOf("x"));
        File.Move(FileOf(Backup), FileOf(Name));
        File.Move(FileOf("x"), FileOf(Backup));
        var player = Start();
        Assert.Equal((8, false), (player.GetLevel(), player.IsProgressLost));
        // Level 8 was read from the backup's place. That 7 is left after deleting Name shows that
        // the start put both files back where they belong.
        File.Delete(FileOf(Name));
        Assert.Equal(7, Start().GetLevel());
    }

    [Fact]
    public void A_save_that_the_player_put_back_is_taken()
    {
        Save(Start(), 7);
        File.Copy(FileOf(Name), FileOf("mine"));
        Save(Start(), 8);
        Save(Start(), 9);
        // Name now holds 7 and Backup 8, just as in the test before, but here 7 must be taken
        // because it was put there on purpose. A change to how the newest save is chosen has to
        // satisfy both tests.
        File.Copy(FileOf("mine"), FileOf(Name), true);
        var player = Start();
        Assert.Equal((7, false), (player.GetLevel(), player.IsProgressLost));
    }

    [Fact]
    public void The_title_tells_once_of_lost_progress()
    {
        Save(Start(), 7);
        // Only one save was made, so there is no backup to fall back on.
        File.WriteAllText(FileOf(Name), "no save");
        World.Begin();
        Resources.Open(Repository.BuiltContent);
        GameStart.Begin();
        for (int steps = 0; steps < 300 && World.Find("UI_Title") is null; steps++) Step();
        Step(60);
        var title = World.Find("TitleGameManager")!.Get<TitleGameManager>()!;

        // Going into the waiting state is what opens the message. The title then stays in OTHER_UI
        // until the button is pressed.
        title.SetStateWait();
        Assert.Equal("Your latest save could not be read.\nSome of your progress is lost.", World.Find("Text_Dialog")!.Get<Text>()!.Value);
        Step();
        Assert.Equal(TitleGameManager.TITLE_STATE.OTHER_UI, title.State);

        World.Find("Button_Center")!.Get<Button>()!.Clicked.Invoke();
        Step(2); // a press is all that happens in its own step
        // Back in WAIT the window stays closed, although the same state opened it before.
        Assert.Equal((TitleGameManager.TITLE_STATE.WAIT, true), (title.State, UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_02)));
        TakeErrors();
    }

    [Fact]
    public void Without_a_readable_save_nothing_is_written_over()
    {
        Save(Start(), 7);
        Save(Start(), 8);
        File.WriteAllText(FileOf(Name), "no save");
        File.WriteAllText(FileOf(Backup), "none either");
        var player = Start();
        Assert.Equal((false, true), (player.CheckPlayerData(), player.IsProgressLost));
        Save(player, 1);
        // Saving the new game must not cost the two broken files, so both are found aside with
        // their old text. Sorting makes the result independent of the order in which the folder
        // lists them.
        Assert.Equal(["no save", "none either"], Unreadable.Select(File.ReadAllText).Order());
        TakeErrors();
    }

    [Fact]
    public void A_save_of_a_newer_version_is_taken_and_also_kept_as_it_was()
    {
        var player = Start();
        Save(player, 8);
        // A field this game does not know is slipped in before mLevel, which makes the file look
        // like one from a newer game.
        var newer = Wrap(TextOf(player.GetPlayerData()).Replace("\"mLevel\"", "\"mListPet\": [{ \"mName\": \"Rex\" }], \"mLevel\""));
        File.WriteAllBytes(FileOf(Name), newer);
        player = Start();
        Assert.Equal((8, false), (player.GetLevel(), player.IsProgressLost));
        // The next save would lose the unknown field, so the file is also kept aside, byte for
        // byte.
        Assert.Equal(newer, File.ReadAllBytes(Assert.Single(Directory.GetFiles(Machine.DataFolder, "*.newer-*"))));
    }

    [Fact]
    public void A_reload_drops_what_was_not_saved_and_the_running_event()
    {
        var player = Start();
        Save(player, 7);
        player.SetLevel(8);
        // The running event is not reached by the save, so the reload has to reset it separately
        // to quest -1 and mode NONE.
        player.SetEventParam(new() { mQuestId = 4 });
        Assert.True(player.LoadPlayerData());
        Assert.Equal((7, -1, DefineEvent.MODE.NONE), (player.GetLevel(), player.GetEventParam().mQuestId, player.GetEventParam().mMode));
        File.Delete(FileOf(Name));
        // There was a single save and so no backup. A load that fails returns false and leaves the
        // game in memory as it is.
        Assert.False(player.LoadPlayerData());
        Assert.Equal(7, player.GetLevel());
    }

    /// <summary>
    /// The file holds 7 and memory 8, so the level after the restart tells whether closing saved.
    /// During SET_UP it does not, and in MYHOME only while no room is being edited.
    /// </summary>
    [Theory, InlineData(DefineScene.SCENE.SET_UP, false, 7), InlineData(DefineScene.SCENE.MYHOME, false, 8), InlineData(DefineScene.SCENE.MYHOME, true, 7)]
    public void Closing_the_window_saves_unless_a_room_is_being_edited(DefineScene.SCENE scene, bool isRoomEdited, int level)
    {
        var player = Start();
        Save(player, 7);
        Step();
        // The scene is set through its private field, so that no scene has to be loaded. Renaming
        // mSceneNow breaks this line at run time and not at compile time.
        typeof(SceneStateManager).GetField("mSceneNow", System.Reflection.BindingFlags.Static | System.Reflection.BindingFlags.NonPublic)!.SetValue(null, scene);
        player.IsRoomEdited = isRoomEdited;
        player.SetLevel(8);
        World.Close();
        Assert.Equal(level, Start().GetLevel());
    }

    [Fact]
    public void Items_are_saved_in_the_next_step()
    {
        var player = Start();
        Save(player, 7);
        player.AddItemList([new() { item_id = DefineItem.ITEM_ID_TICKET_NEW, num = 15 }]);
        // AddItemList leaves the saving to the next step, so a game started from the file before
        // that step has no items yet.
        Assert.Empty(Start().GetListItemParam());
        Step();
        Assert.Equal(15, Start().GetLotteryTicket());
    }

    [Fact]
    public void The_cipher_fills_its_blocks_with_zeros_and_has_its_key_from_the_main_object()
    {
        // Sixteen bytes fill one block exactly and get no further block, which makes 24 characters
        // of Base64. Seventeen need a second block, filled with 15 zeros that Decrypt leaves in
        // the text, so callers have to trim them.
        Assert.Equal(24, Crypt.Encrypt("sixteen letters!").Length);
        var text = Crypt.Encrypt("seventeen letters");
        Assert.Equal("seventeen letters" + new string('\0', 15), Crypt.Decrypt(text));
        // A GameMain in the world brings its own key. Text written under the former key then gives
        // null and one logged error, not garbled text.
        new SceneObject("main").Add<GameMain>().CRYPT_KEY = "another 16 bytes";
        Assert.Null(Crypt.Decrypt(text));
        Assert.Equal(["Error:解読エラー."], TakeErrors());
    }
}
