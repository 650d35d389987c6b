namespace kvo.database;

/// <summary>A list of rewards inside a row.</summary>
public abstract class cRewardTableBase<TReward> where TReward : cReward
{
    TReward[] m_rewards = [];

    public IReadOnlyList<TReward> Rewards
    {
        get => m_rewards;
        init => m_rewards = [.. value];
    }
}
