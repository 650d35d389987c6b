/*
 * Answers with the first page of the player's quest results. The page made from range_names limits
 * the results in QuestRecordsIn and then cuts them into items and a token.
 */
using kvo.api;

namespace kvo.server.rules.quests;

sealed class GetQuestRecords : Rule<KvoGetQuestRecordListSeqStartRequest, GetQuestRecordListSeqStartResponse200Data>
{
    protected override GetQuestRecordListSeqStartResponse200Data Answer(
        KvoGetQuestRecordListSeqStartRequest request, Call call)
    {
        var page = Page.First(request.per_view, request.range_names);
        var (items, token) = page.Of(call.Player.QuestRecordsIn(page));
        return new GetQuestRecordListSeqStartResponse200Data(items, token);
    }
}
