/*
 * Keeps one entry, with a category, for each path requested through Load, while ResourceLoader
 * does the loading. The Load overloads end in the one that takes a path and a category, which
 * lowers the end flag for a new path; Update has to run afterwards to raise it again. Templates
 * are let go by path, by category or all together, which tells the loader and forgets the entries.
 * Initialize only forgets.
 */
namespace Mossbell.Game;

/// <summary>Remembers which effect templates were asked for, so that scenes can let go of theirs together.</summary>
public static class EffectResourceManager
{
    public sealed class EffectResourceData(string filePath, DefineResource.RESOURCE_CATEGORY category = DefineResource.RESOURCE_CATEGORY.EFFECT)
    {
        public string mFilePath = filePath;
        public DefineResource.RESOURCE_CATEGORY mCategory = category;
    }

    static List<EffectResourceData> mDataList = [];
    /// <summary>
    /// Starts lowered, so even with nothing requested it takes one Update before isLoadEnd gives
    /// true.
    /// </summary>
    static bool isLoadEndFlag;

    public static void Initialize()
    {
        mDataList.Clear();
        isLoadEndFlag = false;
    }

    /// <summary>Works out whether everything asked for has arrived; once it has, that holds until the next request.</summary>
    public static void Update()
    {
        if (!isLoadEndFlag) isLoadEndFlag = !mDataList.Exists(static d => ResourceLoader.IsOnItsWay(d.mFilePath));
    }

    public static bool isLoadEnd() => isLoadEndFlag;
    public static bool isLoadEnd(string file_path) => ResourceLoader.IsLoadEnd(file_path);

    public static bool Load(CEffectDefine.EFFECT_ENUM effect_define) => Load(CEffectDefine.GetData((int)effect_define).mResourceId);
    public static bool Load(int id) => Load(CEffectResourceData.GetData(id).mResourcePath);
    public static bool Load(CEffectDefine.EFFECT_ENUM effect_define, DefineResource.RESOURCE_CATEGORY category) => Load(CEffectDefine.GetData((int)effect_define).mResourceId, category);
    public static bool Load(int id, DefineResource.RESOURCE_CATEGORY category) => Load(CEffectResourceData.GetData(id).mResourcePath, category);

    /// <summary>
    /// The result is true whatever the path; only the overloads with a category tell whether it was
    /// new.
    /// </summary>
    public static bool Load(string? file_path)
    {
        Load(file_path, DefineResource.RESOURCE_CATEGORY.EFFECT);
        return true;
    }

    /// <returns>True when the path wasn't known yet.</returns>
    public static bool Load(string? file_path, DefineResource.RESOURCE_CATEGORY category)
    {
        if (string.IsNullOrEmpty(file_path))
        {
            SystemLog.OutputLogMessage($"EffectResourceManager.Load  ファイルパスが不正です:{file_path}");
            return false;
        }
        ResourceLoader.Load(file_path, category);
        if (GeDataForFilePath(file_path) is { } known)
        {
            // A repeated request renews the category of the entry instead of adding a second one,
            // and leaves the end flag as it is.
            known.mCategory = known.mCategory.Renewed(category);
            return false;
        }
        mDataList.Add(new(file_path, category));
        isLoadEndFlag = false;
        return true;
    }

    public static EffectResourceData? GeDataForFilePath(string file_path) => mDataList.FindLast(d => d.mFilePath == file_path);

    public static bool Release(string file_path)
    {
        // A path that wasn't requested through this class isn't passed on to the loader.
        if (GeDataForFilePath(file_path) is not { } data) return false;
        ResourceLoader.Release(file_path);
        mDataList.Remove(data);
        return true;
    }

    public static void ReleaseByCategory(DefineResource.RESOURCE_CATEGORY category) => ReleaseWhere(d => d.mCategory == category);

    public static bool ReleaseAll()
    {
        ReleaseWhere(static _ => true);
        return true;
    }

    static void ReleaseWhere(Predicate<EffectResourceData> goes)
    {
        // The loader is told first, while the entries still hold their paths. The same test then
        // picks what to remove, so it must give the same answer both times.
        foreach (var data in mDataList.FindAll(goes)) ResourceLoader.Release(data.mFilePath);
        mDataList.RemoveAll(goes);
    }

    /// <summary>Temporary effects grow old by one scene.</summary>
    public static void CheckOldTempResource()
    {
        // Aged gives back a category, which has to be stored. ReleaseByCategory compares for
        // equality, so ageing decides which call an entry answers to.
        foreach (var data in mDataList) data.mCategory = data.mCategory.Aged();
    }
}
