namespace Mossbell.Game;

public static class DefinePictureBook
{
    /// <summary>The tabs of the items.</summary>
    public enum PICTURE_BOOK_ITEM_TAG { NONE = -1, MATERIAL, FOOD, FARM, MINE, TREASURE, OTHER }
}
