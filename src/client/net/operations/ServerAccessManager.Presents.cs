/*
 * Sends the requests for the present box and its history and turns the replies into result
 * objects. Both lists are read page by page: the first call names the box, page size and order,
 * and the seqToken it leaves in the result goes to the ByToken method of the same list. Box pages
 * are filled by FillPresents, history pages by FillHistory, which first has to parse each entry
 * from text through History. Opening presents gives two lists, the numbers that succeeded and the
 * rejections, whether one present or several were asked for.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>The present box and its history.</summary>
public sealed partial class ServerAccessManager
{
    public Routine? GetPresents(string boxName, int pageSize, int order, Action<GetPresentsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetInboxListSeqStartRequest(boxName, pageSize, order), onSuccess, onError,
            static (result, data) => FillPresents(result, data.items, data.sequence_token));

    public Routine? GetPresentsByToken(string sequenceToken, Action<GetPresentsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetInboxListSeqContinueRequest(sequenceToken), onSuccess, onError,
            static (result, data) => FillPresents(result, data.items, data.sequence_token));

    public Routine? GetPresentHistory(string boxName, int pageSize, int order,
        Action<GetPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetInboxArchiveListSeqStartRequest(boxName, 0, pageSize, order), onSuccess, onError,
            static (result, data) => FillHistory(result, data.items, data.sequence_token));

    public Routine? GetPresentHistoryByToken(string sequenceToken, Action<GetPresentsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetInboxArchiveListSeqContinueRequest(sequenceToken), onSuccess, onError,
            static (result, data) => FillHistory(result, data.items, data.sequence_token));

    public Routine? OpenPresent(string boxName, int messageNo, Action<OpenPresentsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoOpenInboxMessageRequest(boxName, messageNo), onSuccess, onError, static (result, data) =>
        {
            // The reply holds at most one success and one rejection. Each becomes a list of one or
            // an empty list, so callers can read the result just as they do after OpenPresents.
            result.successIds = data.success is { } success ? [success.no] : [];
            result.reasons = data.rejected_reason is { } reason ? [ToReject(reason)] : [];
        });

    public Routine? OpenPresents(string boxName, IEnumerable<int> messageNos,
        Action<OpenPresentsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoOpenInboxMultiMessageRequest(boxName, [.. messageNos]), onSuccess, onError,
            static (result, data) =>
        {
            // A missing array counts as empty, so a reply with nothing but rejections still gives
            // a usable successIds.
            result.successIds = [.. (data.successes ?? []).Select(static success => success.no)];
            result.reasons = [.. (data.rejected_reasons ?? []).Select(ToReject)];
        });

    static void FillPresents(GetPresentsResponseData result, MessageItem[]? items, string? sequenceToken)
    {
        result.items = [.. Needed(items).Select(static item => new PresentItem(item))];
        result.seqToken = sequenceToken;
    }

    static void FillHistory(GetPresentsResponseData result, MessageArchive[]? items, string? sequenceToken)
    {
        // The list is complete before it is assigned, so an entry that throws while being read
        // leaves result.items as it was.
        result.items = [.. Needed(items).Select(static item => JsonMapper.Read<History>(item.item ?? "").ToPresent())];
        result.seqToken = sequenceToken;
    }

    static PlayerPresentReject ToReject(MessageRejectedReason reason) =>
        new(reason.inbox ?? "", reason.no, reason.reason ?? "");

    /// <summary>
    /// A received present, as it is stored as text. The spelling of the fields is part of the format.
    /// </summary>
    sealed class History
    {
        public string inbox = "";
        public int no;
        public string message = "";
        public Reward reward = new();
        public string[] tags = [];
        /// <summary>
        /// The mapper finds fields by name, so recevie_at has to match the stored text, while
        /// ToPresent carries its value over to receive_at.
        /// </summary>
        public long recevie_at, open_at, expire_at;

        /// <summary>
        /// Reward changes its shape here, with val becoming count, and the three times go from wire
        /// numbers through ClientTime.FromWire.
        /// </summary>
        public PresentItem ToPresent() => new()
        {
            inbox = inbox,
            no = no,
            message = message,
            tags = tags,
            reward = new SelectCountData { rid = reward.rid, count = reward.val },
            receive_at = ClientTime.FromWire(recevie_at),
            open_at = ClientTime.FromWire(open_at),
            expire_at = ClientTime.FromWire(expire_at),
        };

        public sealed class Reward
        {
            public string rid = "";
            public int val;
        }
    }
}
