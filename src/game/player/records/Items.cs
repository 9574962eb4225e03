namespace Mossbell.Game;

public struct PlayerItemParameter
{
    public int mItemId, mCount;
    /// <summary>Unix seconds.</summary>
    public long mTimeGetFirst, mTimeGetLast;
}

/// <summary>So many of an item, as rewards and costs name them.</summary>
public sealed class UserItem
{
    public int item_id, num;
}

/// <summary>A picture card. Copies share the marks of its parts.</summary>
public struct PlayerCardCollectionParameter
{
    public int mCardId;
    public bool mIsNew;
    /// <summary>The collection shows it.</summary>
    public bool mIsOpen;
    public bool mIsComplete;
    public bool[] mIsHave;

    public bool CompleteCheck() => mIsComplete = !mIsHave.Contains(false);
}
