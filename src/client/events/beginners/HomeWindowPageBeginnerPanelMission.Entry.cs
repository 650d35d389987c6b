namespace kvo.client.events;

public sealed partial class HomeWindowPageBeginnerPanelMission
{
    public static void Open() => WindowPageManager.Instance.OpenDialog<HomeWindowPageBeginnerPanelMission>(
        "UI/BeginnerPanelMission/Beginner_Panel_Mission.prefab", static page => page.Setup(), onlyOnce: true);
}
