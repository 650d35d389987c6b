namespace kvo.client.player;

public static class MissionExtensions
{
    extension(cMissionData mission)
    {
        /// <summary>Whether a mission is open. It is closed at the very moment of its end.</summary>
        public bool IsReleased => ClientTime.IsInTerm(mission.startDate, mission.endDate);
    }
}
