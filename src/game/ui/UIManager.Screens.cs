/*
 * Keeps one manager per loaded screen and passes load, open and close calls to it. A screen must
 * go through Load before Open, because Load is what puts its manager in the dictionary. Open
 * switches raycasts off, and Close switches them on again once all the managers report that they
 * are closed.
 */
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

public static partial class UIManager
{
    static Dictionary<UI_CALL_DEFINITION, UIClassBase> mDictionaryCalledUI = [];

    /// <summary>Makes the screen's manager the first time, and lets it queue what it needs each time.</summary>
    public static UIClassBase? Load(UI_CALL_DEFINITION called_ui)
    {
        if (!mDictionaryCalledUI.TryGetValue(called_ui, out var manager))
        {
            if (!mScreens.TryGetValue(called_ui, out var screen))
            {
                SystemLog.OutputLogError("読み込もうとした UI の指定が不正です.");
                return null;
            }
            // Nothing is stored on failure, so the next Load tries again.
            if (screen.Create() is not { } created) return null;
            mDictionaryCalledUI[called_ui] = manager = created;
        }
        manager.Load();
        return manager;
    }

    public static UIClassBase? Open(UI_CALL_DEFINITION called_ui)
    {
        if (!mDictionaryCalledUI.TryGetValue(called_ui, out var manager))
        {
            // Stays quiet for a listed screen whose class doesn't exist, as Create warns about
            // that.
            if (!mScreens.TryGetValue(called_ui, out var screen) || screen.IsBuilt) SystemLog.OutputLogError("読み込んでいない UI を, 開こうとしました");
            return null;
        }
        manager.Open();
        TouchFunctions.SetRaycastEnable(false);
        return manager;
    }

    public static void Close(UI_CALL_DEFINITION called_ui)
    {
        if (!mDictionaryCalledUI.TryGetValue(called_ui, out var manager)) return;
        manager.Close();
        TouchFunctions.SetRaycastEnable(IsClosedAll());
    }

    /// <summary>A screen that was never loaded doesn't count as closed.</summary>
    public static bool IsClosed(UI_CALL_DEFINITION called_ui) => mDictionaryCalledUI.TryGetValue(called_ui, out var manager) && manager.IsClosed();

    public static bool IsClosedAll()
    {
        // With no screen loaded the answer is true.
        foreach (var manager in mDictionaryCalledUI.Values) if (!manager.IsClosed()) return false;
        return true;
    }

    static void CloseAll()
    {
        // Works on a copy, so a Close that changes the dictionary can't break the loop.
        foreach (var manager in mDictionaryCalledUI.Values.ToArray()) if (!manager.IsClosed()) manager.Close();
    }

    /// <summary>Forgets the screens that belong to one scene.</summary>
    public static void CleanUpDictionary()
    {
        // Forgetting a manager doesn't close it.
        foreach (var called_ui in mDictionaryCalledUI.Keys.ToArray()) if (!mScreens[called_ui].IsKept) mDictionaryCalledUI.Remove(called_ui);
    }
}
