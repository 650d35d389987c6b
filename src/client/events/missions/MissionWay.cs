using kvo.scene;

namespace kvo.client.events;

/// <summary>Leads the player to the place where a mission can be done.</summary>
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

    /// <summary>The command to that place. Missions can also lead to the decks, which banners can't.</summary>
    internal static WindowStateManager.SceneStateCmd? CommandTo(cMissionData mission) =>
        (TransitionCategory)mission.Transition is var way && way == TransitionCategory.UnitOrganization
            ? HomeTabs.CommandOf(eHomeStateData.Deck)
            : StateCommandBuilder.TargetBuildStateCommand(mission.Target, way, new StateCommandFactory());
}
