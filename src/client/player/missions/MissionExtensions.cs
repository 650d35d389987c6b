namespace kvo.client.player;

public static class MissionExtensions
{
    extension(cMissionData mission)
    {
        /// <summary>Open from its start on, and closed at the very moment of its end.</summary>
        public bool IsReleased =>
            ClientTime.IsInRange(ClientTime.Parse(mission.startDate), ClientTime.Parse(mission.endDate));
    }
}
