namespace kvo.database;

/// <summary>What happens when the reward is received.</summary>
public enum eMissionAddActionType
{
    None = 0,
    PLAY_REWARD_STORY = 1,
}
