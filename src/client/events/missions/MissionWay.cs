using kvo.scene;

namespace kvo.client.events;

/// <summary>Leads the player to where he can do what a mission asks for.</summary>
static class MissionWay
{
    /// <returns>Whether there is such a place.</returns>
    public static bool Go(cMissionData mission)
    {
        var way = (TransitionCategory)mission.Transition;
        if (StateCommandBuilder.TargetBuildStateCommand(mission.Target, way, new StateCommandFactory())
            is not { } command)
            return false;

        switch (way)
        {
            case TransitionCategory.FriendList: OtherFriendsPage.Open(); break;
            case TransitionCategory.FriendSearch: OtherFriendsPage.Open(null, eFriendViewTab.Search); break;
            default: SceneChanger.Instance.GetNowScene().ChangeState(command); break;
        }
        return true;
    }
}
