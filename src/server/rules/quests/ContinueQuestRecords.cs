/*
 * Serves a further page of quest records. The page is rebuilt from the token first, because
 * QuestRecordsIn selects the records by it and Page.Of then cuts them.
 */
using kvo.api;

namespace kvo.server.rules.quests;

sealed class ContinueQuestRecords
    : Rule<KvoGetQuestRecordListSeqContinueRequest, GetQuestRecordListSeqContinueResponse200Data>
{
    protected override GetQuestRecordListSeqContinueResponse200Data Answer(
        KvoGetQuestRecordListSeqContinueRequest request, Call call)
    {
        var page = Page.Next(request.sequence_token);
        var (items, token) = page.Of(call.Player.QuestRecordsIn(page));
        return new GetQuestRecordListSeqContinueResponse200Data(items, token);
    }
}
