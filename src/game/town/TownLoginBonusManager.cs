namespace Mossbell.Game;

/// <summary>This edition has no login bonus: the check says so at once.</summary>
public sealed class TownLoginBonusManager
{
    Action? mFuncNoLoginBonus, mFuncClose;

    public void Initialize() { }
    public void SetFuncNoLoginBonus(Action callback) => mFuncNoLoginBonus = callback;
    public void SetFuncClose(Action callback) => mFuncClose = callback;
    public void CheckLoginBonus() => mFuncNoLoginBonus?.Invoke();
}
