using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>One resource in the registry. A file that is there takes three steps to load, a missing one a single step.</summary>
public sealed class ResourceInfo(string path, RESOURCE_CATEGORY category, bool isAtlas = false)
{
    public enum STATE { LOAD_INIT, LOAD_WAIT, LOAD_WAIT_END, LOAD_END, LOAD_CANCEL, FILE_NOT_FOUND, MAX }

    public string mFilePath { get; } = path;
    public RESOURCE_CATEGORY mCategory = category;
    /// <summary>Asks for all sprites of a sheet instead of one resource.</summary>
    public bool mIsAtlas { get; } = isAtlas;

    public object? mResource { get; private set; }
    /// <summary>The texture, and after it the sprites.</summary>
    public object[]? mResourceSheet { get; private set; }
    public STATE mState { get; private set; }

    public bool IsLoadEnd() => mState is STATE.LOAD_END or STATE.FILE_NOT_FOUND;
    public bool IsNotFound() => mState == STATE.FILE_NOT_FOUND;

    public void Update()
    {
        switch (mState)
        {
            case STATE.LOAD_INIT: LoadInit(); break;
            case STATE.LOAD_WAIT: mState = STATE.LOAD_WAIT_END; break;
            case STATE.LOAD_WAIT_END: mState = STATE.LOAD_END; break;
        }
    }

    void LoadInit()
    {
        mResource = Resources.Load(mFilePath);
        if (mResource is null && mFilePath.EndsWith(ResourceLoader.ENGLISH, StringComparison.Ordinal))
            mResource = Resources.Load(mFilePath[..^ResourceLoader.ENGLISH.Length]);

        if (mIsAtlas)
        {
            if (mResource is SpriteSheet sheet) mResourceSheet = [sheet.Texture, .. sheet.Sprites];
            mResource = null;
        }
        if (mResource is null && mResourceSheet is null)
        {
            Log.Warning($"There is no resource \"{mFilePath}\".");
            mState = STATE.FILE_NOT_FOUND;
        }
        else mState = STATE.LOAD_WAIT;
    }
}
