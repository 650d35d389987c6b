/*
 * Serves the first page of opened presents, sized by per_view, with a token for
 * ContinueOpenedPresents to go on from.
 */
using kvo.api;

namespace kvo.server.rules.presents;

sealed class GetOpenedPresents : Rule<KvoGetInboxArchiveListSeqStartRequest, GetInboxArchiveListSeqStartResponse200Data>
{
    protected override GetInboxArchiveListSeqStartResponse200Data Answer(
        KvoGetInboxArchiveListSeqStartRequest request, Call call)
    {
        var (items, token) = Page.First(request.per_view).Of(call.Opened());
        return new GetInboxArchiveListSeqStartResponse200Data(items, token);
    }
}
