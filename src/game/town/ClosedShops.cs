using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A shop that nobody runs yet: whoever goes in stands outside again in the next step.</summary>
public abstract class ClosedShop
{
    Action? mClosed;
    bool mIsOpen;

    public void LoadResource() { }
    public void Initialize(Action? closed) => mClosed = closed;

    protected void Open()
    {
        Log.WarnOnce($"{GetType().Name} has no screens yet.");
        mIsOpen = true;
    }

    public void Update()
    {
        if (!mIsOpen) return;
        mIsOpen = false;
        mClosed?.Invoke();
    }
}

public sealed class ItemShopWindowManager : ClosedShop
{
    public void SetShopFrontTop(bool is_open) => Open();
}

public sealed class LotteryShopWindowManager : ClosedShop
{
    public void SetShopFront(bool is_open) => Open();
}

public sealed class FurnitureShopWindowManager : ClosedShop
{
    /// <summary>The highest craft level offered.</summary>
    public int mCraftLevel;

    public void SetShopFrontTop(bool is_open) => Open();
}

public sealed class FurnitureColorChangeWindowManager : ClosedShop
{
    public void SetShopFront(bool is_open) => Open();
}

/// <summary>Where the player chooses the town's landmark.</summary>
public sealed class SimbolWindowManager : ClosedShop
{
    public void Initialize(Action? closed, Action<int, int>? place) => Initialize(closed);
    public void SetSimbolShopping() => Open();
}
