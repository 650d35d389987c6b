/*
 * Serves a further page of periods. The page is rebuilt from the token first, because PeriodsIn
 * filters by its ranges before Page.Of cuts the list.
 */
using kvo.api;

namespace kvo.server.rules.limits;

sealed class ContinuePeriods : Rule<KvoGetPeriodInfoListSeqContinueRequest, GetPeriodInfoListSeqContinueResponse200Data>
{
    protected override GetPeriodInfoListSeqContinueResponse200Data Answer(
        KvoGetPeriodInfoListSeqContinueRequest request, Call call)
    {
        var page = Page.Next(request.sequence_token);
        var (items, token) = page.Of(call.Player.PeriodsIn(page));
        return new GetPeriodInfoListSeqContinueResponse200Data(items, token);
    }
}
