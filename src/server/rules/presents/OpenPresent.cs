/*
 * Opens one present through Opening.Open. A present that can't be opened is reported in the reply
 * and isn't thrown as a Refusal.
 */
using kvo.api;

namespace kvo.server.rules.presents;

sealed class OpenPresent : Rule<KvoOpenInboxMessageRequest, OpenInboxMessageResponse200Data>
{
    protected override OpenInboxMessageResponse200Data Answer(KvoOpenInboxMessageRequest request, Call call)
    {
        var (success, refused) = call.Open(request.inbox_name, request.message_no);
        return new OpenInboxMessageResponse200Data(success, refused);
    }
}
