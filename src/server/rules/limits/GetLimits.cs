/*
 * Serves the first page of limit counters. The page is made first, because it carries the range
 * names by which LimitsIn filters, and then cuts the result.
 */
using kvo.api;

namespace kvo.server.rules.limits;

sealed class GetLimits : Rule<KvoGetLimitCounterListSeqStartRequest, GetLimitCounterListSeqStartResponse200Data>
{
    protected override GetLimitCounterListSeqStartResponse200Data Answer(
        KvoGetLimitCounterListSeqStartRequest request, Call call)
    {
        var page = Page.First(request.per_view, request.range_names);
        var (items, token) = page.Of(call.Player.LimitsIn(page));
        return new GetLimitCounterListSeqStartResponse200Data(items, token);
    }
}
