/*
 * Writes player saves into the machine's data folder, damages them and loads them again. Load
 * makes a new manager each time, so what it holds was read from the files. SavePlayerData keeps
 * the save before the current one as a backup, which is what the tests with damaged files rely on.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class SaveTests : Stage
{
    const string Name = "Ruroz_Avi_vuv_Eduzozu_New.json", Backup = "Ruroz_Avi_vuv_Eduzozu_New_2.json";

    string FileOf(string name) => Path.Combine(Machine.DataFolder, name);

    static PlayerDataManager Load()
    {
        var player = new SceneObject("player").Add<PlayerDataManager>();
        player.SetupPlayerData(static () => { });
        return player;
    }

    /// <summary>
    /// Leaves level 8 in the current save and level 7 in the backup.
    /// </summary>
    void SaveTwoLevels()
    {
        var player = Load();
        player.SetPlayerData(new() { mIsInitialized = true, mLanguageType = GameMain.LANGUAGE, mLevel = 7 });
        player.SavePlayerData();
        player.SetLevel(8);
        player.SavePlayerData();
    }

    [Fact]
    public void What_was_saved_comes_back_with_its_language()
    {
        Machine.Language = "ja";
        SaveTwoLevels();
        Machine.Language = "en";
        // The load runs before the language is read, as a tuple is evaluated from the left. The
        // saved language wins over the machine's.
        Assert.Equal((8, BinaryDataSetter.LANGUAGE_TYPE.JP), (Load().GetLevel(), GameMain.LANGUAGE));
    }

    [Fact]
    public void A_damaged_save_is_kept_aside_and_the_one_before_it_is_taken()
    {
        SaveTwoLevels();
        File.WriteAllText(FileOf(Name), "no save");
        var player = Load();
        Assert.Equal(7, player.GetLevel());
        player.SavePlayerData();
        // Even after a new save the damaged text is still found, in one file of its own.
        Assert.Equal("no save", File.ReadAllText(Assert.Single(Directory.GetFiles(Machine.DataFolder, "*unreadable*"))));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Without_a_readable_save_nothing_is_written_over()
    {
        SaveTwoLevels();
        File.WriteAllText(FileOf(Name), "no save");
        File.WriteAllText(FileOf(Backup), "none either");
        var player = Load();
        // With both files damaged there is no player. The empty one saved next must not cost
        // either of them, and each has logged its own error.
        Assert.False(player.CheckPlayerData());
        player.SetPlayerData(new());
        player.SavePlayerData();
        Assert.Equal(2, Directory.GetFiles(Machine.DataFolder, "*unreadable*").Length);
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void The_cipher_fills_its_blocks_with_zeros()
    {
        // Sixteen bytes fill one block exactly and get no further one; as Base64 they make 24
        // characters. Seventeen need two blocks, and the 15 zeros that fill the second are still
        // there after decrypting.
        Assert.Equal(24, Crypt.Encrypt("sixteen letters!").Length);
        Assert.Equal("seventeen letters" + new string('\0', 15), Crypt.Decrypt(Crypt.Encrypt("seventeen letters")));
    }
}
