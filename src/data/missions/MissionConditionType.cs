namespace kvo.database;

/// <summary>Conditions whose progress the client calculates by itself. All others are counted by the server.</summary>
public enum MissionConditionType
{
    QuestClear = 2,
    PlayerRank = 14,
    BomSkilLevel = 34,
    JobSystemMaxLevel = 35,
    EndlessChallengeBestSubjugation = 50,
}
