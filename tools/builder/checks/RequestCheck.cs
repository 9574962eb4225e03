/*
 * Walks the request rows once and tests the values of each, using Tables to look up the opening
 * message and to follow the chain of lead requests.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

public sealed class RequestCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var request in tables.Rows<CRequestData.SRequestData>())
        {
            var value = request.Value;
            if (request.Key < 1) yield return request.Mistake("Requests are numbered from 1: 0 stands for none in some places.");
            // One id of 0 or more is enough, but the count must be at least 1 as well: item 5 with
            // count 0 is still reported.
            if (value is { mNeedItemId: < 0, mNeedLayoutOBJId: < 0 } or { mNeedNum: < 1 }) yield return request.Mistake("It asks for nothing.");
            if (value is { mRewardItemId: < 0, mRewardLayoutObjId: < 0 } or { mRewardNum: < 1 }) yield return request.Mistake("It gives nothing.");
            // A message id that finds no row passes here.
            if (tables.Find<CRequestMessageText.SRequestMessageText>(value.mRequestMessageId) is { } line && line.Value.mCharacterId != value.mCharacterId) yield return line.Mistake($"The request {request.Key} begins here, but somebody else speaks.");
            if (tables.ComesBack<CRequestData.SRequestData>(request.Key, static r => r.mLeadRequestId)) yield return request.Mistake("It waits for itself to be complete.");
        }
    }
}
