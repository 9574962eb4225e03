/*
 * Keeps the player's furniture in one dictionary keyed by piece id and colour; each record holds
 * the number owned, the number standing in rooms, and the times of the first and last gain. Adding
 * and removing change the owned number, while placing and putting away change the placed number
 * through ChangePlaced. The records are structs, so each method changes a copy and has to write it
 * back. None of this saves; that is left to the caller.
 */
namespace Mossbell.Game;

/// <summary>The furniture that the player has, by piece and colour.</summary>
public sealed partial class PlayerDataManager
{
    public void AddLayoutObject(int layout_obj_id, int color_num, int add_num)
    {
        long now = TimeSupervision.GetUnixTime();
        // A miss leaves a zeroed record in piece, so a first gain counts up from 0 and only then
        // gets its mTimeGetFirst.
        if (!mPlayerData.mDictionaryFurnitureParam.TryGetValue((layout_obj_id, color_num), out var piece)) piece.mTimeGetFirst = now;
        // Gains above the cap are lost: with ITEM_MAX - 2 owned, adding 5 ends at ITEM_MAX.
        piece.mCount = Math.Min(piece.mCount + add_num, DefineCommon.ITEM_MAX);
        piece.mTimeGetLast = now;
        mPlayerData.mDictionaryFurnitureParam[(layout_obj_id, color_num)] = piece;

        AddOnce(mPlayerData.mListDiscoveredFurniture, layout_obj_id);
        bool isLandmark = CLayoutObjectData.GetData(layout_obj_id).mObjectCategory == CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK;
        if (isLandmark && add_num > 0) mPlayerData.mIsHaveSymbol = true;
    }

    public void RemoveLayoutObject(int layout_obj_id, int color_num, int remove_num)
    {
        if (!mPlayerData.mDictionaryFurnitureParam.TryGetValue((layout_obj_id, color_num), out var piece))
        {
            SystemLog.OutputLogError("所持していない家具の所持数を減らそうとしました.");
            return;
        }
        // Refuses the whole removal instead of taking what is there: with 3 owned, removing 5
        // leaves 3.
        if (piece.mCount < remove_num)
        {
            SystemLog.OutputLogError("家具を減少させようとした数が, 所持数を上回っています.");
            return;
        }
        piece.mCount -= remove_num;
        // At 0 the record goes with its times, so a later gain counts as the first again.
        if (piece.mCount == 0) mPlayerData.mDictionaryFurnitureParam.Remove((layout_obj_id, color_num));
        else mPlayerData.mDictionaryFurnitureParam[(layout_obj_id, color_num)] = piece;
    }

    PlayerFurnitureParameter FurnitureOf(int id, int color) => mPlayerData.mDictionaryFurnitureParam.GetValueOrDefault((id, color));

    public int GetLayoutObjectNum(int layout_obj_id, int color_num) => FurnitureOf(layout_obj_id, color_num).mCount;
    /// <summary>
    /// Adds up colours 0 to 3; a colour that isn't owned adds 0.
    /// </summary>
    public int GetLayoutObjectNumTotal(int layout_obj_id) => Enumerable.Range(0, ColorsOfFurniture).Sum(color => GetLayoutObjectNum(layout_obj_id, color));
    public int GetLayoutObjectNumOnlyPlaced(int layout_obj_id, int color_num) => FurnitureOf(layout_obj_id, color_num).mPlaced;
    /// <summary>Below 0 when pieces were given away that stand in a room.</summary>
    public int GetLayoutObjectNumNotIncludedPlaced(int layout_obj_id, int color_num) =>
        GetLayoutObjectNum(layout_obj_id, color_num) - GetLayoutObjectNumOnlyPlaced(layout_obj_id, color_num);

    public long GetFurnitureTimeGetLast(int furniture_id, int color_num)
    {
        if (mPlayerData.mDictionaryFurnitureParam.TryGetValue((furniture_id, color_num), out var piece)) return piece.mTimeGetLast;
        SystemLog.OutputLogError("所持していない家具の, 最終取得時刻を取得しようとしました.");
        return -1;
    }

    // ---- in the rooms ----

    public void PlaceLayoutObject(int layout_obj_id, int color_num, int place_num) => ChangePlaced(layout_obj_id, color_num, place_num);
    public void PutAwayLayoutObject(int layout_obj_id, int color_num, int put_away_num) => ChangePlaced(layout_obj_id, color_num, -put_away_num);

    void ChangePlaced(int id, int color, int change)
    {
        // In the VIEW_FURNITURE scene, placing and putting away leave the numbers as they are.
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.VIEW_FURNITURE) return;
        // With 2 placed, putting away 3 would give -1, so nothing changes.
        if (!mPlayerData.mDictionaryFurnitureParam.TryGetValue((id, color), out var piece) || piece.mPlaced + change < 0) return;
        piece.mPlaced += change;
        mPlayerData.mDictionaryFurnitureParam[(id, color)] = piece;
    }

    // ---- the town's landmark ----

    public bool IsHaveSymbol() => mPlayerData.mIsHaveSymbol;
    /// <summary>
    /// Gives -1 in a new game until a landmark is set, as CreatePlayerData starts it there.
    /// </summary>
    public void GetFurnitureLayoutTown(out int symbol_id) => symbol_id = mPlayerData.mTownSymbolId;
    public void SetFurnitureLayoutTown(int symbol_id) => mPlayerData.mTownSymbolId = symbol_id;
}
