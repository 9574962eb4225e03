using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

public static partial class ResourceLoader
{
    const string NotRegistered = "登録されていないリソースを解放しようとしました.";

    /// <summary>Forgets the path; whoever still holds the resource can go on using it.</summary>
    public static void Release(string? path)
    {
        if (Find(path, NotRegistered) is { } info) mListResourceInfo.Remove(info.mFilePath);
    }

    /// <summary>The next request reads the file anew.</summary>
    public static void ReleaseImmediate(string? path)
    {
        if (Find(path, NotRegistered) is not { } info) return;
        mListResourceInfo.Remove(info.mFilePath);
        Resources.Unload(info.mFilePath);
    }

    /// <summary>A scene is being left: what it had for itself grows older.</summary>
    public static void CheckOldTempResource()
    {
        EffectResourceManager.CheckOldTempResource();
        ActionManager.CheckOldTempResource();
        foreach (var info in mListResourceInfo.Values) info.mCategory = info.mCategory.Aged();
    }

    public static void ReleaseByCategory(RESOURCE_CATEGORY category)
    {
        EffectResourceManager.ReleaseByCategory(category);
        ActionManager.ReleaseByCategory(category);
        for (int i = mListResourceInfo.Count - 1; i >= 0; i--)
            if (mListResourceInfo.GetAt(i).Value.mCategory == category) mListResourceInfo.RemoveAt(i);
        ReleaseUnusedAssets();
    }

    /// <summary>What nobody holds goes by itself; between two scenes is a good moment for it.</summary>
    public static void ReleaseUnusedAssets() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
}
