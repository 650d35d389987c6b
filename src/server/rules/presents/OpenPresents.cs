/*
 * Opens several presents one after another and returns successes and refusals in separate lists.
 */
using kvo.api;

namespace kvo.server.rules.presents;

sealed class OpenPresents : Rule<KvoOpenInboxMultiMessageRequest, OpenInboxMultiMessageResponse200Data>
{
    protected override OpenInboxMultiMessageResponse200Data Answer(KvoOpenInboxMultiMessageRequest request, Call call)
    {
        int[] numbers = [.. (request.message_no_list ?? []).Distinct()];
        if (numbers.Length > WireLimits.PresentsAtOnce)
            throw Refusal.Invalid($"only {WireLimits.PresentsAtOnce} presents can be opened at once");

        // ToList makes each present open just once. Without it, both queries below would run Open
        // again for each number.
        var results = numbers.Select(no => call.Open(request.inbox_name, no)).ToList();
        return new OpenInboxMultiMessageResponse200Data(
            [.. results.Select(result => result.Success).OfType<MessageOpenedResult>()],
            [.. results.Select(result => result.Refused).OfType<MessageRejectedReason>()]);
    }
}
