/*
 * Holds what a request asks for and how far it is; its reset sets the ids and amounts to -1 and
 * mStatus to its zero value.
 */
using static Mossbell.Game.CQuestEnum;

namespace Mossbell.Game;

public struct PlayerRequestParameter
{
    public int mRequestId;
    public QUEST_STATUS mStatus;
    public int mNeedLayoutObjId, mNeedColor, mNeedItemId, mNeedNum;

    public void Initialize() => this = new() { mRequestId = -1, mNeedLayoutObjId = -1, mNeedColor = -1, mNeedItemId = -1, mNeedNum = -1 };
}
