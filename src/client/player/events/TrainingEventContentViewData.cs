namespace kvo.client.player;

/// <summary>The player's progress in a training event.</summary>
/// <param name="HasExchangeAttention">Whether the player can buy something in its shop.</param>
/// <param name="HasMissionAttention">Whether the reward of a mission can be received.</param>
public sealed record TrainingEventContentViewData(long Point, int TotalMaxRank, bool HasExchangeAttention,
    bool IsReleasedMission, bool HasMissionAttention);
