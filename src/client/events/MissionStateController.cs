namespace kvo.client.events;

/// <summary>The mission screens of the home: so far only how others ask for them.</summary>
public abstract class MissionStateController : WindowStateController
{
    public sealed class StateCmd(int? eventId = null,
        bool backToEventPage = false) : WindowStateManager.SceneStateCmd(eHomeStateData.Mission)
    {
        public int? EventId => eventId;
        public bool BackToEventPage => backToEventPage;
    }
}
