/*
 * Serves the first page of periods. The page is made first, because it carries the range names by
 * which PeriodsIn filters, and then cuts the result.
 */
using kvo.api;

namespace kvo.server.rules.limits;

sealed class GetPeriods : Rule<KvoGetPeriodInfoListSeqStartRequest, GetPeriodInfoListSeqStartResponse200Data>
{
    protected override GetPeriodInfoListSeqStartResponse200Data Answer(
        KvoGetPeriodInfoListSeqStartRequest request, Call call)
    {
        var page = Page.First(request.per_view, request.range_names);
        var (items, token) = page.Of(call.Player.PeriodsIn(page));
        return new GetPeriodInfoListSeqStartResponse200Data(items, token);
    }
}
