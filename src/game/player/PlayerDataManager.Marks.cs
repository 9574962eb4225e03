/*
 * Remembers simple marks on items, recipes, furniture, shops and tutorials, mostly as lists in
 * which being present means yes. Additions go through AddOnce, directly or by way of Mark, so a
 * value stands in a list only once. Shop display times and finished tutorials are dictionaries
 * instead. SetDisplayStartTimeFurniture saves by itself; the other setters leave that to the
 * caller.
 */
namespace Mossbell.Game;

/// <summary>The player's favourites, what they have seen in the shops, and the tutorials that are done.</summary>
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// Colours run from 0 to 3. GetLayoutObjectNumTotal counts over the same range, so a new colour
    /// needs this number raised.
    /// </summary>
    const int ColorsOfFurniture = 4;

    public bool IsFavoriteItem(int item_id) => mPlayerData.mListFavoriteItem.Contains(item_id);
    public void SetItemFavorite(int item_id, bool b) => Mark(mPlayerData.mListFavoriteItem, item_id, b);
    public bool IsFavoriteRecipe(int recipe_id) => mPlayerData.mListFavoriteRecipe.Contains(recipe_id);
    public void SetRecipeFavorite(int recipe_id, bool b) => Mark(mPlayerData.mListFavoriteRecipe, recipe_id, b);
    public bool IsFavoriteFurniture(int furniture_id, int color_num) => mPlayerData.mListFavoriteFurniture.Contains((furniture_id, color_num));
    public void SetFurnitureFavorite(int furniture_id, int color_num, bool b) => Mark(mPlayerData.mListFavoriteFurniture, (furniture_id, color_num), b);
    public bool IsFavoriteFurnitureAnyColor(int furniture_id) =>
        mPlayerData.mListFavoriteFurniture.Exists(piece => piece.Id == furniture_id && piece.Color is >= 0 and < ColorsOfFurniture);

    /// <summary>
    /// Marking twice keeps one entry, which is why a single Remove is enough to unmark. Unmarking
    /// what isn't marked does nothing.
    /// </summary>
    static void Mark<T>(List<T> marked, T value, bool isMarked)
    {
        if (isMarked) AddOnce(marked, value);
        else marked.Remove(value);
    }

    // ---- shops ----

    public bool IsShopCheckedItem(int item_id) => mPlayerData.mListShopCheckedItem.Contains(item_id);
    public void AddShopCheckedItem(int item_id) => AddOnce(mPlayerData.mListShopCheckedItem, item_id);
    public bool IsShopCheckedFurniture(int furniture_id) => mPlayerData.mListShopCheckedFurniture.Contains(furniture_id);
    public void AddShopCheckedFurniture(int furniture_id) => AddOnce(mPlayerData.mListShopCheckedFurniture, furniture_id);

    /// <summary>Saves. Pieces that are in the shop already keep their time.</summary>
    public void SetDisplayStartTimeFurniture(List<int> list_furniture_id, long display_start_time)
    {
        // TryAdd leaves existing entries alone: a piece shown since 100 and passed again with 200
        // keeps 100.
        foreach (int id in list_furniture_id) mPlayerData.mDictionaryDisplayStartTimeFurniture.TryAdd(id, display_start_time);
        SavePlayerData();
    }

    public Dictionary<int, long> GetDictionaryDisplayStartTimeFurniture() => mPlayerData.mDictionaryDisplayStartTimeFurniture;

    /// <summary>
    /// For a piece that was never on display, logs an error and gives -1, which callers must not
    /// take for a time.
    /// </summary>
    public long GetDisplayStartTimeFurniture(int furniture_id)
    {
        if (mPlayerData.mDictionaryDisplayStartTimeFurniture.TryGetValue(furniture_id, out long time)) return time;
        SystemLog.OutputLogError("家具屋に陳列開始されていない家具の, 並び始めた時刻を取得しようとしました.");
        return -1;
    }

    // ---- tutorials ----

    public bool IsTutorialComplete(CTutorialData.TUTORIAL_TYPE tutorial_type) => mPlayerData.mDictionaryTutorialComplete.GetValueOrDefault(tutorial_type);
    /// <summary>
    /// Storing false reads the same as having no entry, since IsTutorialComplete falls back to
    /// false.
    /// </summary>
    public void SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE tutorial_type, bool b) => mPlayerData.mDictionaryTutorialComplete[tutorial_type] = b;
}
