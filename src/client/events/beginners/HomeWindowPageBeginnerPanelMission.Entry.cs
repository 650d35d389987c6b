/*
 * Opens the panel missions as a dialog and fills the page as soon as it exists, before the
 * caller's callback is registered for its closing.
 */
namespace kvo.client.events;

public sealed partial class HomeWindowPageBeginnerPanelMission
{
    /// <param name="closed">Called when the page has closed.</param>
    public static void Open(Action? closed = null) =>
        WindowPageManager.Instance.OpenDialog<HomeWindowPageBeginnerPanelMission>(
            "UI/BeginnerPanelMission/Beginner_Panel_Mission.prefab", page =>
            {
                page.Setup();
                page.AddFinishCloseFunction(closed);
            }, onlyOnce: true);
}
