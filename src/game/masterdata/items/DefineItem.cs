namespace Mossbell.Game;

public static class DefineItem
{
    /// <summary>The lottery ticket of old saves, which no list shows.</summary>
    public const int ITEM_ID_TICKET = 200000001;
    public const int ITEM_ID_TICKET_NEW = 605001;
    /// <summary>The tickets of a new game.</summary>
    public const int TICKET_DEFAULT_NUM = 15;
}

public static class DefineCard
{
    public const int CARD_PARTS_NUM = 12;
}
