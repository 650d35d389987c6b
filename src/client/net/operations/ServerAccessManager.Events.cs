/*
 * Queues the requests for missions, unit growth and bingo, and turns the replies into the client's
 * own types. Parts that a result can't do without pass through Needed, which throws if they are
 * missing. That happens before the clock and the player's state are touched, so such a reply ends
 * in onError and changes neither.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Missions, the growth of festival units, and bingo.</summary>
public sealed partial class ServerAccessManager
{
    /// <summary>
    /// Both lists are needed to build the state. An empty list is accepted, a missing one fails the
    /// call.
    /// </summary>
    public Routine? GetMissions(int categoryId, Action<GetMissionsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetMissionRecordListInCategoryRequest(categoryId), onSuccess, onError, static (result, data) =>
            result.missionState =
                ServerResponseExtension.ToMissionState(Needed(data.record_list), Needed(data.counter_list)));

    /// <summary>
    /// The ids are copied at the call, so later changes to the caller's collection don't reach the
    /// waiting request.
    /// </summary>
    public Routine? ReceiveMissionRewards(IEnumerable<int> missionIds,
        Action<ReceiveMissionRewardsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoReceiveMissionRewardRequest([.. missionIds]), onSuccess, onError, static (result, data) =>
        {
            // One call can be granted in part: with ids 1, 2 and 3, the result may hold 1 and 3 as
            // received and 2 as refused. A missing list counts as empty.
            result.receivedIds = [.. (data.received_list ?? []).Select(static mission => mission.id)];
            result.refusedIds = [.. (data.rejected_reasons ?? []).Select(static mission => mission.id)];
        });

    public Routine? ConfirmGrowChara(int eventId, Action<ConfirmGrowCharaResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoConfirmGrowCharaRequest(eventId), onSuccess, onError, static (result, data) =>
        {
            // Both lists are handed on as they came and can be null, unlike the mission lists
            // above.
            result.achievedList = data.achieved_list;
            result.alternativeList = data.alternative_list;
        });

    public Routine? GetSessionBingoCampaign(Action<BingoCampaignResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetBingoRecordAllRequest(0), onSuccess, onError, static (result, data) =>
            result.records = [.. Needed(data.bingo_records).Select(static record => new BingoInfo(record))]);

    /// <summary>
    /// Sends no field index; the one that was opened comes back in open_index. Without the updated
    /// record, Set isn't called and the error names data.updated_record.
    /// </summary>
    public Routine? LotteryBingoCampaign(int bingoId, Action<PlayBingoResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoLotteryBingoRequest(bingoId), onSuccess, onError, static (result, data) =>
            result.Set(data.open_index, data.is_new_index, data.complete_lines, data.is_complete_bingo,
                Needed(data.updated_record)));

    /// <summary>
    /// Here the caller chooses the field. The reply is read as in LotteryBingoCampaign, so a change
    /// to Set concerns both.
    /// </summary>
    public Routine? OpenBingoBoard(int bingoId, int targetIndex, Action<PlayBingoResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoOpenBingoRequest(bingoId, targetIndex), onSuccess, onError, static (result, data) =>
            result.Set(data.open_index, data.is_new_index, data.complete_lines, data.is_complete_bingo,
                Needed(data.updated_record)));

    /// <summary>
    /// The line type is sent as the name of its enum member, so renaming a member changes the
    /// request.
    /// </summary>
    public Routine? ReceiveLineReward(int bingoId, eBingoLineType lineType, int lineIndex,
        Action<ReceiveBingoRewardResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoReceiveLineRewardRequest(bingoId, lineType.ToString(), lineIndex), onSuccess, onError,
            static (result, data) => result.update_record = new BingoInfo(Needed(data.updated_record)));

    public Routine? ReceiveCompleteReward(int bingoId, Action<ReceiveBingoRewardResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoReceiveCompleteRewardRequest(bingoId), onSuccess, onError, static (result, data) =>
            result.update_record = new BingoInfo(Needed(data.updated_record)));
}
