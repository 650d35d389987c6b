/*
 * Lists the open missions of one category with their states, together with the counters of that
 * category.
 */
using kvo.api;
using kvo.database;

namespace kvo.server.rules.missions;

sealed class GetMissions : Rule<KvoGetMissionRecordListInCategoryRequest, GetMissionRecordListInCategoryResponse200Data>
{
    protected override GetMissionRecordListInCategoryResponse200Data Answer(
        KvoGetMissionRecordListInCategoryRequest request, Call call)
    {
        var category = (eMissionType)request.category_id;
        // The cast accepts any number, so undefined values are refused here, and None too,
        // although it is defined.
        if (!Enum.IsDefined(category) || category == eMissionType.None)
            throw Refusal.Invalid($"there is no mission category {request.category_id}");

        return new GetMissionRecordListInCategoryResponse200Data(
            [.. call.Missions.Open(category).Select(call.Missions.StateOf)], [.. call.Missions.CountersOf(category)]);
    }
}
