/*
 * Checks SaveData, a store of keys and values that reads ready-made rooms from resources and
 * writes and reads a file of its own. Path, file name and values are static, so Load sets the
 * first two and clears the values before it reads. The stored text is JSON with two parallel
 * lists, keys and values, where numbers and objects are kept as strings, and it passes through
 * Crypt both ways.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class SaveDataTests : Stage
{
    sealed class Layout { public int mWallPaperLayoutObjectId = -1; }

    /// <summary>As the reader of ready-made rooms does it.</summary>
    static void Load(string name)
    {
        SaveData.Path = $"{SaveData.ResourceFolder}Rooms/";
        SaveData.FileName = name + ".json";
        SaveData.Clear();
        // The resource arrives through ResourceLoader, so the loop below has to run to its end
        // before a value is read.
        SaveData.Load();
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
    }

    /// <summary>
    /// In the first row Size holds a word and reads as 0, while More has a key but no value and
    /// reads as null. The second row is cut off, so nothing is read and an error is logged.
    /// </summary>
    [Theory]
    [InlineData("""{"keys":["LayoutParam","Size","More"],"values":["{\"mWallPaperLayoutObjectId\":101}","wide"]}""", 101, 0, null)]
    [InlineData("""{"keys":["LayoutParam"]""", null, null, "Error:")]
    public void A_ready_made_room_is_read_from_its_resource(string content, int? wallPaper, int? size, string? error)
    {
        SmallContent.Open(("Rooms/Faun.bytes", Crypt.Encrypt(content) + "\n"));
        ResourceLoader.Initialize();
        // Set before loading to show that old values do not mix with those of the room.
        SaveData.SetString("before", "gone");
        Load("Faun");
        Assert.Equal(wallPaper, SaveData.GetData<Layout>("LayoutParam")?.mWallPaperLayoutObjectId);
        Assert.Equal((size, null, null), (SaveData.GetInt("Size"), SaveData.GetInt("More"), SaveData.GetString("before")));
        // The row without an error passes because there is then no text to look at.
        Assert.All(TakeErrors(), text => Assert.StartsWith(error!, text));
    }

    [Fact]
    public void Without_the_resource_there_is_nothing()
    {
        SmallContent.Open();
        ResourceLoader.Initialize();
        Load("Nobody");
        Assert.Null(SaveData.GetData<Layout>("LayoutParam"));
        TakeErrors();
    }

    [Fact]
    public void Values_are_written_and_read_again()
    {
        SaveData.SetInt("steps", 12);
        SaveData.SetFloat("speed", 1.5f);
        SaveData.SetData("room", new Layout { mWallPaperLayoutObjectId = 7 });
        // A removed key must leave both lists, or the values behind it would move to the wrong
        // keys.
        SaveData.SetString("no more", "");
        SaveData.Remove("no more");
        SaveData.Save();
        // The cipher fills up the last block with zeros, which have to go before the texts are
        // compared.
        var text = Crypt.Decrypt(File.ReadAllText(SaveData.Path + SaveData.FileName))!.TrimEnd('\0');
        Assert.Equal("""{"keys":["steps","speed","room"],"values":["12","1.5","{\"mWallPaperLayoutObjectId\":7}"]}""", text);
        Assert.Equal((12, 1.5f, 7), (SaveData.GetInt("steps"), SaveData.GetFloat("speed"), SaveData.GetData<Layout>("room")!.mWallPaperLayoutObjectId));
    }
}
