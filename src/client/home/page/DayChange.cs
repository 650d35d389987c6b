using System.Collections;

namespace kvo.client.home;

/// <summary>Handles a new game day: loads everything that depends on the day, and shows the login bonus.</summary>
public static class DayChange
{
    /// <summary>The categories of missions: normal, daily, weekly, event, beginner's panel, total logins.</summary>
    static readonly int[] MissionCategories = [1, 2, 3, 4, 5, 6];

    /// <summary>
    /// Ends when the login bonus begins. <paramref name="complete"/> is called after the login bonus, or never if this
    /// day was handled before.
    /// </summary>
    public static IEnumerator Run(Action? complete)
    {
        if (!ClientTime.IsDayChangeDue) yield break;

        // This comes first, so that it isn't repeated today after a failure.
        ClientTime.UpdateTimestampByNow(ClientTime.DayChange);
        UserData.Instance.FriendState.ClearNotFollowingFriends();
        UserData.Instance.MissionState.Clear();
        foreach (int category in MissionCategories)
            yield return ServerAccessManager.Instance.GetMissions(category, null, null);
        // Some draws begin with a new day. It may also have begun between the login and the end of the tutorial.
        yield return GachaDataBase.Instance.ServerTryGetGachaData();
        yield return ShowLoginBonus(complete);
    }

    static IEnumerator ShowLoginBonus(Action? callback)
    {
        Routine? load = null;
        yield return ServerAccessManager.Instance.GetPlayer(null, null);
        yield return ServerAccessManager.Instance.UpdateLoginBonus(reply =>
        {
            foreach (var sheet in reply.sheets) UserData.Instance.SetLoginBonusStamp(sheet.sheet_id, sheet);
            load = WindowLoginBonusPage.ShowLoginBonus(reply.sheets, callback);
        }, null);
        // The screen stays dark until the first sheet opens. Otherwise the home would be seen before it.
        yield return load;
    }
}
