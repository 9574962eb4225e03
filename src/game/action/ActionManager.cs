using System.Text.Json;
using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>
/// Loads actions, and then the clips, effects and sounds that they name. Whoever wants to play one takes a copy.
/// </summary>
public static class ActionManager
{
    /// <summary>An action's way; <see cref="ActionResourceData"/> tells how far it has come.</summary>
    public enum ACT_MANAGER_STATE { STATE_IDLE, STATE_LOAD, STATE_LOAD_WAIT, STATE_RESOURCE_LOAD, STATE_RESOURCE_LOAD_WAIT, STATE_NUM }

    /// <summary>What everybody can do.</summary>
    public enum COMMON_ACTION { idle, idle2, walk, run, gather, jump_start, jump, jump_end, talk, think, guts, laugh, why, point, sad, ui_idle, NUM }

    public sealed class ActionResourceData(string path, RESOURCE_CATEGORY category)
    {
        /// <summary>None for a file that doesn't exist or holds no action.</summary>
        public ActionTimeData? data;
        public string path { get; } = path;
        public bool isTextAssetLoadEnd, isResourceLoadEnd;
        public RESOURCE_CATEGORY loadCategory = category;
        internal List<string> Awaited = [];
    }

    static bool isLoadEnd = true;
    static ActionDataSaveManager actSaveManager = new();
    static List<ActionResourceData> dataList = [];

    public static void Init()
    {
        isLoadEnd = true;
        dataList.Clear();
    }

    public static bool IsLoadEnd() => isLoadEnd;

    // ---- asking for actions ----

    /// <returns>The path, or an empty text when the request makes no sense.</returns>
    public static string Load(string? path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        if (string.IsNullOrEmpty(path) || category >= RESOURCE_CATEGORY.MAX) return "";
        ResourceLoader.Load(path, category);
        if (Find(path) is not { } known) dataList.Add(new(path, category));
        else if (known.loadCategory.Renewed(category) is var renewed && renewed != known.loadCategory)
        {
            // What the action needs was about to go as well.
            known.loadCategory = renewed;
            known.isTextAssetLoadEnd = known.isResourceLoadEnd = false;
        }
        else return path;
        isLoadEnd = false;
        return path;
    }

    public static bool Load(IEnumerable<string?> paths, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        foreach (var path in paths) Load(path, category);
        return true;
    }

    // ---- loading ----

    public static void Update()
    {
        ActionController.ForgetFiredOfHidden();
        if (isLoadEnd || !CCharacterMotionResourceData.IsSetupEnd() || !CMonsterMotionResourceData.IsSetupEnd()) return;
        isLoadEnd = true;
        foreach (var entry in dataList)
        {
            if (!entry.isTextAssetLoadEnd)
            {
                isLoadEnd = false;
                if (!LoadWaitProc(entry)) continue;
                entry.isTextAssetLoadEnd = true;
                if (entry.data is null) entry.isResourceLoadEnd = true; else ResourceLoadProc(entry);
            }
            if (!entry.isResourceLoadEnd) isLoadEnd &= entry.isResourceLoadEnd = ResourceLoadWaitProc(entry);
        }
    }

    /// <summary>Reads the file once it is there.</summary>
    static bool LoadWaitProc(ActionResourceData entry)
    {
        if (!ResourceLoader.IsLoadEnd(entry.path)) return false;
        try { entry.data = ResourceLoader.GetDataAsTextResource(entry.path) is { } file ? actSaveManager.ActionEditorLoadFuncBinary(file) : null; }
        catch (Exception e) when (e is IOException or JsonException or FormatException)
        {
            entry.data = null;
            SystemLog.OutputLogError($"{entry.path}: {e.Message}");
        }
        return true;
    }

    static void ResourceLoadProc(ActionResourceData entry)
    {
        var (action, group) = (entry.data!, entry.loadCategory);
        entry.Awaited.Clear();
        if (action.animationDataCnt > 0) action.animationData.ForEach(clip => Await(ActionResources.Motion(clip.id, action.type)));
        if (action.effectFileDataCnt > 0) action.effectFileData.ForEach(effect => AwaitEffect(effect.id));
        if (action.seFileDataCnt > 0) action.seFileData.ForEach(sound => Await(ActionResources.Sound(sound.id)));
        if (action.collisionDataCnt > 0) action.collisionData.ForEach(AwaitShown);
        if (action.addStatusDataCnt > 0) action.addStatusData.ForEach(AwaitShown);
        if (action.uniqueEffectDataCnt > 0) action.uniqueEffectData.ForEach(AwaitShown);
        if (action.camAnimUse) Await(action.camAnimPath);

        void AwaitShown(ActionTargetEntry shown)
        {
            if (shown.First.IsOn) AwaitEffect(shown.First.Id);
            if (shown.Second.IsOn) AwaitEffect(shown.Second.Id);
            if (shown.Sound is { } sound) Await(ActionResources.Sound(sound.Id));
        }

        void AwaitEffect(int id)
        {
            var path = ActionResources.Effect(id);
            if (!string.IsNullOrEmpty(path)) EffectResourceManager.Load(path, group);
            Await(path);
        }

        void Await(string? path)
        {
            if (string.IsNullOrEmpty(path)) return; // it would never arrive
            ResourceLoader.Load(path, group);
            entry.Awaited.Add(path);
        }
    }

    static bool ResourceLoadWaitProc(ActionResourceData entry) => !entry.Awaited.Exists(ResourceLoader.IsOnItsWay);

    // ---- taking ----

    /// <summary>A copy for the caller alone. An action that isn't there is forgotten, so that it can be asked for again.</summary>
    public static ActionTimeData? GetData(string? path)
    {
        if (Find(path) is not { } entry) return null;
        if (ResourceLoader.GetData(path) is not null) return entry.data?.Clone();
        dataList.Remove(entry);
        return null;
    }

    static ActionResourceData? Find(string? path)
    {
        foreach (var entry in dataList) if (entry.path == path) return entry;
        return null;
    }

    /// <summary>What lies in a folder "Resources" is loaded by its path from there, without its ending.</summary>
    public static string GetLoadPath(string originPath)
    {
        const string Folder = "Resources/";
        int start = originPath.IndexOf(Folder, StringComparison.Ordinal);
        if (start < 0) return originPath;
        var path = originPath[(start + Folder.Length)..];
        return path.LastIndexOf('.') is >= 0 and var end ? path[..end] : path;
    }

    // ---- letting go ----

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
