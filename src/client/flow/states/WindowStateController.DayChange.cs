using System.Collections;
using ServerData;

namespace kvo.client.shell;

/// <summary>Once in a game day, everything that belongs to the day is asked for anew, and the login bonus is shown.</summary>
public abstract partial class WindowStateController
{
    const string LoginBonusTimestamp = "LoginBonus";

    /// <summary>Normal, daily, weekly, event, beginner's panel, total logins.</summary>
    static readonly int[] MissionCategories = [1, 2, 3, 4, 5, 6];

    protected bool ShouldExecuteDateChangeProcess => ClientTime.TryGetTimestamp(LoginBonusTimestamp) is not { } last || ClientTime.IsAheadDateInGame(last);

    /// <summary>Ends when the login bonus begins; <paramref name="complete"/> comes when that has been shown, and never on a day that has had its process.</summary>
    protected IEnumerator DateChangeProcess(Action? complete)
    {
        if (!ShouldExecuteDateChangeProcess) yield break;

        // First of all, so that a failure on the way doesn't bring it up again today.
        ClientTime.UpdateTimestampByNow(LoginBonusTimestamp);
        UserData.Instance.FriendState.ClearNotFollowingFriends();
        UserData.Instance.MissionState.Clear();
        foreach (int category in MissionCategories) yield return ServerAccessManager.Instance.GetMissions(category, null, null);
        yield return ShowLoginBonus(complete);
    }

    protected IEnumerator ShowLoginBonus(Action? callback)
    {
        yield return ServerAccessManager.Instance.GetPlayer(null, null);
        yield return ServerAccessManager.Instance.UpdateLoginBonus(reply =>
        {
            foreach (var sheet in reply.sheets) UserData.Instance.SetLoginBonusStamp(sheet.sheet_id, sheet);
            WindowLoginBonusPage.ShowLoginBonus(reply.sheets, callback);
        }, null);
    }
}
