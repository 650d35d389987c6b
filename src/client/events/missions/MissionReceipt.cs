using System.Collections;
using kvo.api;
using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.events;

/// <summary>Receives the rewards of missions and shows them, for all pages with missions.</summary>
static class MissionReceipt
{
    /// <param name="complete">Called with the missions whose rewards were received, when the player has seen
    /// everything.</param>
    public static void Receive(IEnumerable<int> missionIds, Action<cMissionData[]> complete)
    {
        int[] requested = [.. missionIds.Take(WireLimits.MissionsAtOnce)];
        int[] receivable = [.. UserData.Instance.WhereReceiveMissions(requested).Select(static mission => mission.id)];
        if (receivable.Length == 0)
        {
            WindowMessagePopupManager.OpenItemMaxRewardWarning(CanvasOrder.AboveMain);
            return;
        }
        ServerAccessManager.Instance.ReceiveMissionRewards(receivable, reply =>
        {
            var received = MissionDataBase.Instance.FindArray(reply.receivedIds);
            SceneChanger.Instance.StartInScene(Celebrate(received, received.Length == requested.Length, missions =>
            {
                if (reply.refusedIds.Length == 0) complete(missions);
                else SceneChanger.Instance.StartInScene(Renew(reply.refusedIds, () => complete(missions)));
            }));
        }, onError: null);
    }

    /// <summary>
    /// Loads missions again whose rewards were refused. That only happens when they have changed without this client,
    /// for example because the server's clock was put back.
    /// </summary>
    static IEnumerator Renew(int[] refused, Action complete)
    {
        var missions = MissionDataBase.Instance.FindArray(refused);
        foreach (int category in missions.Select(static row => row.category).Distinct())
            yield return ServerAccessManager.Instance.GetMissions(category, null, null);
        cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.REWARD_NONE_READY));
        complete();
    }

    /// <summary>
    /// Units that were sent to the present box haven't joined the player yet, so they don't introduce themselves.
    /// </summary>
    static IEnumerator Celebrate(cMissionData[] missions, bool isAll, Action<cMissionData[]> complete)
    {
        if (missions.Length > 0)
        {
            yield return Celebration.Welcome(RewardsOf(missions.Where(static mission => !mission.sendInbox)));
            yield return Celebration.ShowRewards(RewardsOf(missions),
                isAll ? eMessage.GET_REWARD_ITEM_TEXT : eMessage.GET_REWARD_ITEM_PARTIAL_TEXT, ParentType.Main,
                CanvasOrder.HomeRewards);
            yield return Celebration.ShowRank(ParentType.Main, CanvasOrder.HomeRewards);
        }
        complete(missions);
    }

    static IEnumerable<(cIconKeysData?, long)> RewardsOf(IEnumerable<cMissionData> missions) =>
        missions.SelectMany(static mission => mission.Rewards)
            .Where(static reward => !string.IsNullOrEmpty(reward.Category) && !string.IsNullOrEmpty(reward.Name))
            .Select(static reward => (cWalletManager.Instance.CreateIconData(reward), reward.Count));
}
