using kvo.api;

namespace kvo.server.rules.presents;

sealed class OpenPresents : Rule<KvoOpenInboxMultiMessageRequest, OpenInboxMultiMessageResponse200Data>
{
    const int MaxAtOnce = 100;

    protected override OpenInboxMultiMessageResponse200Data Answer(KvoOpenInboxMultiMessageRequest request, Call call)
    {
        int[] numbers = [.. (request.message_no_list ?? []).Distinct()];
        if (numbers.Length > MaxAtOnce) throw Refusal.Invalid($"only {MaxAtOnce} presents can be opened at once");

        var results = numbers.Select(no => call.Open(request.inbox_name, no)).ToList();
        return new OpenInboxMultiMessageResponse200Data(
            [.. results.Select(result => result.Success).OfType<MessageOpenedResult>()],
            [.. results.Select(result => result.Refused).OfType<MessageRejectedReason>()]);
    }
}
