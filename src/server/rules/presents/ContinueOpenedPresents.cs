/*
 * Serves a further page of opened presents: call.Opened builds the list anew, and the token tells
 * Page where to go on.
 */
using kvo.api;

namespace kvo.server.rules.presents;

sealed class ContinueOpenedPresents
    : Rule<KvoGetInboxArchiveListSeqContinueRequest, GetInboxArchiveListSeqContinueResponse200Data>
{
    protected override GetInboxArchiveListSeqContinueResponse200Data Answer(
        KvoGetInboxArchiveListSeqContinueRequest request, Call call)
    {
        var (items, token) = Page.Next(request.sequence_token).Of(call.Opened());
        return new GetInboxArchiveListSeqContinueResponse200Data(items, token);
    }
}
