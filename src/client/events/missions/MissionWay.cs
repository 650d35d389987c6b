using kvo.scene;

namespace kvo.client.events;

/// <summary>Leads the player to where he can do what a mission asks for.</summary>
static class MissionWay
{
    /// <returns>Whether there is such a place.</returns>
    public static bool Go(cMissionData mission)
    {
        if (CommandTo(mission) is not { } command) return false;

        switch ((TransitionCategory)mission.Transition)
        {
            case TransitionCategory.FriendList: OtherFriendsPage.Open(); break;
            case TransitionCategory.FriendSearch: OtherFriendsPage.Open(null, eFriendViewTab.Search); break;
            default: SceneChanger.Instance.GetNowScene().ChangeState(command); break;
        }
        return true;
    }

    /// <summary>Missions know one way more than banners: to the teams.</summary>
    internal static WindowStateManager.SceneStateCmd? CommandTo(cMissionData mission) =>
        (TransitionCategory)mission.Transition is var way && way == TransitionCategory.UnitOrganization
            ? HomeTabs.CommandOf(eHomeStateData.Deck)
            : StateCommandBuilder.TargetBuildStateCommand(mission.Target, way, new StateCommandFactory());
}
