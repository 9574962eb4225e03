using System.Diagnostics;
using System.Text.RegularExpressions;
using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>
/// Everything that the game takes from its content goes through here: queue a path, wait until it has loaded, take it
/// by the same path. Scenes let go of what they no longer need by category.
/// </summary>
public static partial class ResourceLoader
{
    public enum REGIST_STATE { NOT_EXIST, LODING, COMPLETE, FILE_NOT_FOUND, MAX }

    /// <summary>Ends the path of a screen's English variant.</summary>
    public const string ENGLISH = "_en";

    static OrderedDictionary<string, ResourceInfo> mListResourceInfo = [];
    static bool mIsEndAll;

    public static void Initialize()
    {
        mListResourceInfo.Clear();
        mIsEndAll = false;
    }

    // ---- queueing ----

    /// <summary>0 when the path was queued before, else -1.</summary>
    public static int Load(string? path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP, bool isAtlas = false)
    {
        if (string.IsNullOrEmpty(path))
        {
            SystemLog.OutputLogError("Resource の Path が入力されていません.");
            return -1;
        }
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.SET_UP)
        {
            // The player's language isn't known yet.
            if (HasEnglishVariant(path)) Queue(path + ENGLISH, category, isAtlas);
            return Queue(path, category, isAtlas);
        }
        return Queue(InLanguage(path), category, isAtlas);
    }

    static int Queue(string path, RESOURCE_CATEGORY category, bool isAtlas)
    {
        if (mListResourceInfo.TryGetValue(path, out var known))
        {
            known.mCategory = known.mCategory.Renewed(category);
            return 0;
        }
        mIsEndAll = false;
        mListResourceInfo.Add(path, new ResourceInfo(path, category, isAtlas));
        return -1;
    }

    static string InLanguage(string path) =>
        GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN && HasEnglishVariant(path) ? path + ENGLISH : path;

    static bool HasEnglishVariant(string path) =>
        ScreenTemplate.IsMatch(path) && !path.Contains("Prefabs/UI/Base/", StringComparison.Ordinal) && !path.EndsWith(ENGLISH, StringComparison.Ordinal);

    [GeneratedRegex(@"Prefabs/UI/[A-Za-z0-9_]+/[A-Za-z0-9_]+\z")] private static partial Regex ScreenTemplate { get; }

    // ---- loading ----

    /// <summary>Loads a few of what is queued, the earliest first.</summary>
    public static void Update()
    {
        if (mIsEndAll) return;
        mIsEndAll = true;
        int stepped = 0;
        for (int i = 0; i < mListResourceInfo.Count; i++)
        {
            var info = mListResourceInfo.GetAt(i).Value;
            if (info.IsLoadEnd()) continue;
            mIsEndAll = false;
            info.Update();
            if (mListResourceInfo.Count / 30f <= ++stepped) return;
        }
    }

    /// <summary>Loads for as long as a step may last: for the start, where nothing moves that could falter.</summary>
    public static void UpdateInHaste()
    {
        const int Milliseconds = 25;
        long start = Stopwatch.GetTimestamp();
        while (!mIsEndAll && Stopwatch.GetElapsedTime(start).TotalMilliseconds < Milliseconds) Update();
    }

    public static bool IsEndAll() => mIsEndAll && ActionManager.IsLoadEnd();

    // ---- the window that is shown meanwhile ----

    public static void OpenLoadingWindow()
    {
        if ((UIManager.Open(DefineUI.UI_CALL_DEFINITION.LOADING) as UILoadingManager)?.GetLoadingController() is not { } window) return;
        window.SetTipsActive(true);
        window.SetTipsMessage();
    }

    public static void CloseLoadingWindow()
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOADING);
        ReleaseUnusedAssets();
    }

    // ---- taking ----

    public static bool IsLoadEnd(string? path) => Find(path)?.IsLoadEnd() ?? false;
    /// <summary>Queued, and not there yet. What somebody let go in between won't come, so nobody should wait for it.</summary>
    public static bool IsOnItsWay(string path) => SearchInfoFromList(path) is { } info && !info.IsLoadEnd();
    public static object? GetData(string? path) => Find(path)?.mResource;
    public static TextResource? GetDataAsTextResource(string? path) => GetData(path) as TextResource;
    public static Template? GetDataAsSceneObject(string? path) => GetData(path) as Template;

    /// <summary>The first sprite of a path that was queued as a sheet.</summary>
    public static Sprite? GetDataAsSprite(string? path) => Find(path)?.mResourceSheet is { Length: > 1 } sheet ? sheet[1] as Sprite : null;
    public static Sprite[] GetDataAtlas(string? path) => Find(path)?.mResourceSheet?.OfType<Sprite>().ToArray() ?? [];

    public static REGIST_STATE GetLoadState(string? path) => Find(path)?.mState switch
    {
        null or ResourceInfo.STATE.LOAD_CANCEL => REGIST_STATE.NOT_EXIST,
        ResourceInfo.STATE.LOAD_END => REGIST_STATE.COMPLETE,
        ResourceInfo.STATE.FILE_NOT_FOUND => REGIST_STATE.FILE_NOT_FOUND,
        _ => REGIST_STATE.LODING,
    };

    public static ResourceInfo? SearchInfoFromList(string? path) => path is null ? null : mListResourceInfo.GetValueOrDefault(path);

    static ResourceInfo? Find(string? path, string complaint = "登録されていないリソースを参照しようとしました.")
    {
        var info = SearchInfoFromList(path is null ? null : InLanguage(path));
        if (info is null) SystemLog.OutputLogError(complaint);
        return info;
    }
}
