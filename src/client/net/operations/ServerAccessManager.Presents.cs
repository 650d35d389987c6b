using System.Text.Json;
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>The present box and what was in it.</summary>
public sealed partial class ServerAccessManager
{
    public Routine? GetPresents(string boxName, int pageSize, int order, Action<GetPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetInboxListSeqStartRequest(boxName, pageSize, order), static (GetPresentsResponseData result, GetInboxListSeqStartResponse200Data data) =>
            FillPresents(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetPresentsByToken(string sequenceToken, Action<GetPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetInboxListSeqContinueRequest(sequenceToken), static (GetPresentsResponseData result, GetInboxListSeqContinueResponse200Data data) =>
            FillPresents(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetPresentHistory(string boxName, int pageSize, int order, Action<GetPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetInboxArchiveListSeqStartRequest(boxName, 0, pageSize, order), static (GetPresentsResponseData result, GetInboxArchiveListSeqStartResponse200Data data) =>
            FillHistory(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetPresentHistoryByToken(string sequenceToken, Action<GetPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetInboxArchiveListSeqContinueRequest(sequenceToken), static (GetPresentsResponseData result, GetInboxArchiveListSeqContinueResponse200Data data) =>
            FillHistory(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? OpenPresent(string boxName, int messageNo, Action<OpenPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoOpenInboxMessageRequest(boxName, messageNo), static (OpenPresentsResponseData result, OpenInboxMessageResponse200Data data) =>
        {
            result.successIds = data.success is { } success ? [success.no] : [];
            result.reasons = data.rejected_reason is { } reason ? [ToReject(reason)] : [];
        }, onSuccess, onError);

    public Routine? OpenPresents(string boxName, IEnumerable<int> messageNos, Action<OpenPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoOpenInboxMultiMessageRequest(boxName, [.. messageNos]), static (OpenPresentsResponseData result, OpenInboxMultiMessageResponse200Data data) =>
        {
            result.successIds = [.. (data.successes ?? []).Select(static success => success.no)];
            result.reasons = [.. (data.rejected_reasons ?? []).Select(ToReject)];
        }, onSuccess, onError);

    static void FillPresents(GetPresentsResponseData result, MessageItem[]? items, string? sequenceToken)
    {
        result.items = Needed(items).ConvertAll(static item => new PresentItem(item));
        result.sequenceToken = sequenceToken;
    }

    static void FillHistory(GetPresentsResponseData result, MessageArchive[]? items, string? sequenceToken)
    {
        result.items = Needed(items).ConvertAll(static item => ReadHistory(item.item ?? ""));
        result.sequenceToken = sequenceToken;
    }

    /// <summary>A present that was received is kept as text.</summary>
    internal static PresentItem ReadHistory(string json)
    {
        using var document = JsonDocument.Parse(json);
        var root = document.RootElement;
        int no = root.GetProperty("no").GetInt32();
        var reward = root.GetProperty("reward");
        return new PresentItem
        {
            inbox = root.GetProperty("inbox").GetString() ?? "",
            no = no,
            message = root.GetProperty("message").GetString() ?? "",
            tags = [.. root.GetProperty("tags").EnumerateArray().Select(static tag => tag.GetString() ?? "")],
            reward = new SelectCountData { index = no, rid = reward.GetProperty("rid").GetString() ?? "", count = reward.GetProperty("val").GetInt64() },
            receive_at = Time("recevie_at"),
            open_at = Time("open_at"),
            expire_at = Time("expire_at"),
        };

        DateTime? Time(string key) => ServerResponseExtension.Time(root.GetProperty(key).GetInt64());
    }

    static PlayerPresentReject ToReject(MessageRejectedReason reason) => new(reason.inbox ?? "", reason.no, reason.reason ?? "");
}
