/*
 * Keeps the requests as a list of records, made from the request table by CheckAddRequest and
 * looked up by id. The request whose event is running is held in a field of its own beside the
 * list. Nothing here saves.
 */
using System.Runtime.InteropServices;

namespace Mossbell.Game;

/// <summary>What villagers ask for.</summary>
public sealed partial class PlayerDataManager
{
    public List<PlayerRequestParameter> GetListRequestParam() => mPlayerData.mListRequest;

    /// <summary>A request that isn't there has the id -1.</summary>
    public PlayerRequestParameter GetRequestParam(int request_id)
    {
        int index = mPlayerData.mListRequest.FindIndex(request => request.mRequestId == request_id);
        if (index >= 0) return mPlayerData.mListRequest[index];
        SystemLog.OutputLogWarning("お探しのリクエストが見つかりませんでした");
        // Initialize is what gives the id -1; a bare new record would not be marked as missing.
        var none = new PlayerRequestParameter();
        none.Initialize();
        return none;
    }

    public void SetRequestStatus(int request_id, CQuestEnum.QUEST_STATUS status)
    {
        // Writes straight into the list's records. An id that isn't there changes nothing and
        // isn't logged.
        foreach (ref var request in CollectionsMarshal.AsSpan(mPlayerData.mListRequest))
            if (request.mRequestId == request_id) request.mStatus = status;
    }

    /// <summary>The request whose event is running.</summary>
    public PlayerRequestParameter GetRequestEventParam() => mPlayerData.mRequestEventParam;
    public void SetRequestEvent(PlayerRequestParameter record) => mPlayerData.mRequestEventParam = record;

    /// <summary>Brings the requests in line with the table.</summary>
    public void CheckAddRequest()
    {
        // Waits for a loaded table, as without one there is nothing to compare with.
        if (CRequestData.IsSetupEnd()) mPlayerData.mListRequest.RemoveAll(static request => !CRequestData.mRequestDataStructDic!.ContainsKey(request.mRequestId));
        foreach (var (id, row) in CRequestData.mRequestDataStructDic ?? [])
        {
            // A request already in the list keeps its status, and also the needs copied when it
            // was added, even if its row now says otherwise.
            if (mPlayerData.mListRequest.Exists(request => request.mRequestId == id)) continue;
            mPlayerData.mListRequest.Add(new()
            {
                mRequestId = id,
                mNeedLayoutObjId = row.mNeedLayoutOBJId,
                mNeedColor = row.mLayoutOBJColorCategory,
                mNeedItemId = row.mNeedItemId,
                mNeedNum = row.mNeedNum,
            });
        }
    }
}
