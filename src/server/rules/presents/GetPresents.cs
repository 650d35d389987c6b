/*
 * Serves the first page of unexpired presents, sized by per_view, with a token for
 * ContinuePresents to go on from.
 */
using kvo.api;

namespace kvo.server.rules.presents;

sealed class GetPresents : Rule<KvoGetInboxListSeqStartRequest, GetInboxListSeqStartResponse200Data>
{
    protected override GetInboxListSeqStartResponse200Data Answer(KvoGetInboxListSeqStartRequest request, Call call)
    {
        var (items, token) = Page.First(request.per_view).Of(call.Waiting());
        return new GetInboxListSeqStartResponse200Data(items, token);
    }
}
