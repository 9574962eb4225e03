using System.Text;
using System.Text.Json;
using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Loads the files of actions and keeps what is in them.</summary>
public static class ActionManager
{
    public sealed class ActionResourceData(string path, RESOURCE_CATEGORY category)
    {
        public string path { get; } = path;
        public RESOURCE_CATEGORY loadCategory = category;
        public bool isTextAssetLoadEnd;
        public ActionTimeData? data;
    }

    static bool isLoadEnd = true;
    static List<ActionResourceData> dataList = [];

    public static void Init()
    {
        isLoadEnd = true;
        dataList.Clear();
    }

    public static bool IsLoadEnd() => isLoadEnd;

    /// <summary>The path, or an empty text when the request makes no sense.</summary>
    public static string Load(string? path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        if (string.IsNullOrEmpty(path) || category >= RESOURCE_CATEGORY.MAX) return "";
        ResourceLoader.Load(path, category);
        if (Find(path) is { } known) known.loadCategory = known.loadCategory.Renewed(category);
        else
        {
            dataList.Add(new(path, category));
            isLoadEnd = false;
        }
        return path;
    }

    public static void Update()
    {
        if (isLoadEnd) return;
        isLoadEnd = true;
        foreach (var entry in dataList)
        {
            if (entry.isTextAssetLoadEnd) continue;
            if (ResourceLoader.IsLoadEnd(entry.path)) Read(entry);
            else isLoadEnd = false;
        }
    }

    static void Read(ActionResourceData entry)
    {
        entry.isTextAssetLoadEnd = true;
        if (ResourceLoader.GetDataAsTextResource(entry.path) is not { } file) return;
        try
        {
            using var reader = new BinaryReader(new MemoryStream(file.Bytes), Encoding.UTF8);
            entry.data = RecordJson.Read<ActionTimeData>(reader.ReadString());
        }
        catch (Exception e) when (e is IOException or JsonException) { SystemLog.OutputLogError($"{entry.path}: {e.Message}"); }
    }

    public static ActionTimeData? GetData(string? path) => Find(path)?.data;

    static ActionResourceData? Find(string? path) => dataList.Find(entry => entry.path == path);

    public static void ReleaseByCategory(RESOURCE_CATEGORY category)
    {
        foreach (var entry in dataList) if (entry.loadCategory == category) ResourceLoader.Release(entry.path);
        dataList.RemoveAll(entry => entry.loadCategory == category);
    }

    public static void CheckOldTempResource()
    {
        foreach (var entry in dataList) entry.loadCategory = entry.loadCategory.Aged();
    }
}
