namespace Mossbell.Game;

/// <summary>The list of the item shop.</summary>
public sealed partial class UIItemShoppingController
{
    public enum ITEM_SHOP_TYPE { ITEM_LIST, ITEM_BUY, ITEM_SELL }
}
