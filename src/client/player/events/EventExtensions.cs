namespace kvo.client.player;

public static class EventExtensions
{
    extension(cEventData data)
    {
        /// <summary>Whether the event is open. Those that became side stories stay so.</summary>
        public bool IsReleased => EventDataBase.Instance.IsPermanentEvent(data.id)
            || ClientTime.IsInRange(ClientTime.Parse(data.open_time), ClientTime.Parse(data.close_time));
    }
}
