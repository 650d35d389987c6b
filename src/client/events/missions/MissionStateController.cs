using kvo.scene;

namespace kvo.client.events;

/// <summary>The missions of the home.</summary>
public sealed class MissionStateController : WindowStateController
{
    /// <param name="eventId">The festival whose missions are shown.</param>
    /// <param name="backToEventPage">Whether the back button leads to the festival's page instead of the home.</param>
    public sealed class StateCmd(int? eventId = null,
        bool backToEventPage = false) : WindowStateManager.SceneStateCmd(eHomeStateData.Mission)
    {
        public int? EventId => eventId;
        public bool BackToEventPage => backToEventPage;
    }

    const string TemplatePath = "UI/Mission/Mission.prefab";
    const int Hierarchy = 10;

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command)
    {
        // The daily missions of yesterday must not be shown, and only the home loads those of today.
        if (ClientTime.IsDayChangeDue)
            WindowPopupPage.Tell(
                eMessage.GAME_DATE_CHANGED, static () => SceneChanger.Instance.MoveScene(SceneType.Home));
        else OpenMissions(command as StateCmd);
    }

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;

    public static bool GoToEventPage(int eventId) => EventDataBase.Instance.GetEventData(eventId) is { } found
        && StateCommandBuilder.Go(TransitionCategory.QuestEvent, found.tag);

    void OpenMissions(StateCmd? command) =>
        WindowPageManager.Instance.CreateWindowAsync<HomeWindowPageMission>(TemplatePath, page =>
        {
            page.Setup(command?.EventId);
            ActChangeMainState(page, Hierarchy, isBackToHome: true, WindowPageManager.Adjunct.BackAndHeaderTitle);
            if (command is { EventId: { } eventId, BackToEventPage: true })
                page.SetBackAction(() => GoToEventPage(eventId));
        }, ignoreIfStateChanged: true);
}
