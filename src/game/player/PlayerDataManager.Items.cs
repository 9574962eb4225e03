/*
 * Keeps the player's items as a list with one record per item id, which AddItem creates or raises
 * and RemoveItem lowers or drops. Both find the record through FindItem and put the changed one
 * back at its index. The two list methods run them for several items and then start a single save;
 * called alone, AddItem and RemoveItem don't save. Old lottery tickets are a special case, left
 * out of the discovered items and of the lists by category.
 */
using System.Runtime.InteropServices;

namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    /// <summary>
    /// Hands out the list itself, so changes to it are changes to the player's data.
    /// </summary>
    public List<PlayerItemParameter> GetListItemParam() => mPlayerData.mListItemParam;

    /// <summary>The state is saved in the next step.</summary>
    public void AddItemList(List<UserItem> list_user_item)
    {
        foreach (var item in list_user_item) AddItem(item.item_id, item.num);
        StartRoutine(SavePlayerDataRoutine());
    }

    /// <inheritdoc cref="AddItemList"/>
    public void RemoveItemList(List<UserItem> list_user_item)
    {
        // An item that RemoveItem refuses is logged and left as it was, and the rest of the list
        // is still taken.
        foreach (var item in list_user_item) RemoveItem(item.item_id, item.num);
        StartRoutine(SavePlayerDataRoutine());
    }

    public void AddItem(int item_id, int count)
    {
        if (item_id != DefineItem.ITEM_ID_TICKET) AddOnce(mPlayerData.mListDiscoveredItem, item_id);

        long now = ServerInfoManager.Instance.last_server_utime;
        int index = FindItem(item_id);
        if (index < 0)
        {
            mPlayerData.mListItemParam.Add(new() { mItemId = item_id, mCount = count, mTimeGetFirst = now, mTimeGetLast = now });
            return;
        }
        var item = mPlayerData.mListItemParam[index];
        item.mCount += count;
        item.mTimeGetLast = now;
        mPlayerData.mListItemParam[index] = item;
        // Has to follow the write above, because the cap is applied to the records in the list and
        // not to the local one.
        LimitItemList();
    }

    public void RemoveItem(int item_id, int count)
    {
        int index = FindItem(item_id);
        if (index < 0)
        {
            SystemLog.OutputLogError("消費しようとしたアイテムを所持していません.");
            return;
        }
        var item = mPlayerData.mListItemParam[index];
        // All or nothing: with 2 owned, using 3 leaves 2.
        if (item.mCount < count)
        {
            SystemLog.OutputLogError("アイテムの消費しようとした数が, 所持数を上回っています.");
            return;
        }
        item.mCount -= count;
        // A used-up item leaves no record, so a later gain starts a new one with a new
        // mTimeGetFirst.
        if (item.mCount < 1) mPlayerData.mListItemParam.RemoveAt(index);
        else mPlayerData.mListItemParam[index] = item;
    }

    int FindItem(int item_id) => mPlayerData.mListItemParam.FindIndex(item => item.mItemId == item_id);

    public void LimitItemList()
    {
        // The span gives direct access to the list's storage, so nothing may be added to or
        // removed from the list during the loop.
        foreach (ref var item in CollectionsMarshal.AsSpan(mPlayerData.mListItemParam))
            item.mCount = Math.Min(item.mCount, DefineCommon.ITEM_MAX);
    }

    /// <summary>
    /// Replaces the whole record, count and times included. An id that isn't in the list changes
    /// nothing.
    /// </summary>
    public void SetItemParam(PlayerItemParameter param)
    {
        foreach (ref var item in CollectionsMarshal.AsSpan(mPlayerData.mListItemParam))
            if (item.mItemId == param.mItemId) item = param;
    }

    /// <summary>Without those of chapters that aren't part of the game, and without the tickets of old saves.</summary>
    public List<PlayerItemParameter> GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY category) =>
        mPlayerData.mListItemParam.FindAll(item => item.mItemId != DefineItem.ITEM_ID_TICKET
            && CItemData.GetData(item.mItemId) is var row && row.mItemCategory == category && ExistChapter(row.mChapterId, row.mChapterIdEn));

    /// <summary>Without any, the count is 0.</summary>
    public PlayerItemParameter GetItemParamById(int item_id)
    {
        // A negative id skips both the search and the item table, and ends in the empty record
        // below.
        int index = item_id < 0 ? -1 : FindItem(item_id);
        return index >= 0 && CItemData.GetData(item_id) is var row && ExistChapter(row.mChapterId, row.mChapterIdEn)
            ? mPlayerData.mListItemParam[index] : new() { mItemId = item_id };
    }

    /// <summary>Drops what the game no longer knows.</summary>
    public void CheckInvalidItem()
    {
        // Only a loaded table can tell which items are unknown; until then the dictionary may be
        // null, and nothing is dropped.
        if (CItemData.IsSetupEnd()) mPlayerData.mListItemParam.RemoveAll(static item => !CItemData.mItemDataStructDic!.ContainsKey(item.mItemId));
    }

    // ---- lottery tickets ----

    public int GetLotteryTicket() => FindItem(DefineItem.ITEM_ID_TICKET_NEW) is >= 0 and var index ? mPlayerData.mListItemParam[index].mCount : 0;
    /// <summary>
    /// A number of its own, apart from the ITEM_ID_TICKET_NEW record that GetLotteryTicket reads.
    /// </summary>
    public int GetLotteryTicketOld() => mPlayerData.mLotteryTicket;
    public void SetLotteryTicket(int count) => mPlayerData.mLotteryTicket = count;

    static void AddOnce<T>(List<T> list, T value)
    {
        if (!list.Contains(value)) list.Add(value);
    }
}
