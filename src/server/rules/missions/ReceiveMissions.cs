/*
 * Sorts the requested missions into received and refused, so that one bad id doesn't stop the
 * others. TryReceive decides for each mission, and only after it succeeds does Reward open a story
 * and deliver the rewards, directly or through the present box.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.rules.missions;

/// <summary>Gives the rewards of achieved missions. All others are returned with a reason.</summary>
sealed class ReceiveMissions : Rule<KvoReceiveMissionRewardRequest, ReceiveMissionRewardResponse200Data>
{
    protected override ReceiveMissionRewardResponse200Data Answer(KvoReceiveMissionRewardRequest request, Call call)
    {
        // Duplicates go before the limit is checked, so a repeated id neither counts twice nor
        // comes back as refused.
        int[] ids = [.. (request.id_list ?? []).Distinct()];
        if (ids.Length > WireLimits.MissionsAtOnce)
            throw Refusal.Invalid($"only {WireLimits.MissionsAtOnce} missions can be received at once");

        var received = new List<MissionRewardResult>();
        var refused = new List<MissionRewardRejectedReason>();
        foreach (int id in ids)
        {
            if (call.Data.Missions.GetData(id) is { } mission && call.Missions.TryReceive(mission))
                received.Add(new MissionRewardResult(id, Reward(call, mission)));
            else refused.Add(new MissionRewardRejectedReason(id, "INVALID_MISSION_STATUS"));
        }
        return new ReceiveMissionRewardResponse200Data([.. received], [.. refused]);
    }

    static ResourceDeliverResult[] Reward(Call call, cMissionData mission)
    {
        // The key and value name a story by category and number. If either isn't a number or no
        // story matches, the rewards are still given.
        if (mission.IsPlayRewardStory && int.TryParse(mission.add_action_key, out int category)
            && int.TryParse(mission.add_action_value, out int number)
            && call.Stories.Find(category, number) is { } story) call.Stories.Open(story);

        if (!mission.sendInbox) return call.Delivery.Give(mission.Rewards);

        call.Delivery.Post(mission.Rewards, mission.sendInboxMessage);
        // Post returns nothing to report here, so the results are built from the rewards
        // themselves.
        return [.. mission.Rewards.Select(
            reward => new ResourceDeliverResult(reward.Id(), (int)reward.Count, 0, (int)reward.Count, 0, [], null))];
    }
}
