using System.Collections;

namespace kvo.client.home;

/// <summary>
/// Once in a game day, everything that belongs to the day is asked for anew, and the login bonus is shown.
/// </summary>
public static class DayChange
{
    /// <summary>The categories of missions: normal, daily, weekly, event, beginner's panel, total logins.</summary>
    static readonly int[] MissionCategories = [1, 2, 3, 4, 5, 6];

    /// <summary>
    /// Ends when the login bonus begins; <paramref name="complete"/> comes when that has been shown, and never on a day
    /// that has had its process.
    /// </summary>
    public static IEnumerator Run(Action? complete)
    {
        if (!ClientTime.IsDayChangeDue) yield break;

        // First of all, so that a failure on the way doesn't bring it up again today.
        ClientTime.UpdateTimestampByNow(ClientTime.DayChange);
        UserData.Instance.FriendState.ClearNotFollowingFriends();
        UserData.Instance.MissionState.Clear();
        foreach (int category in MissionCategories)
            yield return ServerAccessManager.Instance.GetMissions(category, null, null);
        yield return ShowLoginBonus(complete);
    }

    static IEnumerator ShowLoginBonus(Action? callback)
    {
        yield return ServerAccessManager.Instance.GetPlayer(null, null);
        yield return ServerAccessManager.Instance.UpdateLoginBonus(reply =>
        {
            foreach (var sheet in reply.sheets) UserData.Instance.SetLoginBonusStamp(sheet.sheet_id, sheet);
            WindowLoginBonusPage.ShowLoginBonus(reply.sheets, callback);
        }, null);
    }
}
