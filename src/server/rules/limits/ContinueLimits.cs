/*
 * Serves a further page of limit counters. The page is rebuilt from the token first, because
 * LimitsIn filters by its ranges before Page.Of cuts the list.
 */
using kvo.api;

namespace kvo.server.rules.limits;

sealed class ContinueLimits
    : Rule<KvoGetLimitCounterListSeqContinueRequest, GetLimitCounterListSeqContinueResponse200Data>
{
    protected override GetLimitCounterListSeqContinueResponse200Data Answer(
        KvoGetLimitCounterListSeqContinueRequest request, Call call)
    {
        var page = Page.Next(request.sequence_token);
        var (items, token) = page.Of(call.Player.LimitsIn(page));
        return new GetLimitCounterListSeqContinueResponse200Data(items, token);
    }
}
