/*
 * Serves a further page of waiting presents: call.Waiting builds the list anew, without presents
 * that have expired since the last page.
 */
using kvo.api;

namespace kvo.server.rules.presents;

sealed class ContinuePresents : Rule<KvoGetInboxListSeqContinueRequest, GetInboxListSeqContinueResponse200Data>
{
    protected override GetInboxListSeqContinueResponse200Data Answer(
        KvoGetInboxListSeqContinueRequest request, Call call)
    {
        var (items, token) = Page.Next(request.sequence_token).Of(call.Waiting());
        return new GetInboxListSeqContinueResponse200Data(items, token);
    }
}
