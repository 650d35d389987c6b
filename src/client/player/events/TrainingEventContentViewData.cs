namespace kvo.client.player;

/// <summary>How far the player is in a training event.</summary>
/// <param name="HasExchangeAttention">Whether he can afford something in its shop.</param>
/// <param name="HasMissionAttention">Whether a mission's reward waits.</param>
public sealed record TrainingEventContentViewData(long Point, int TotalMaxRank, bool HasExchangeAttention,
    bool IsReleasedMission, bool HasMissionAttention);
