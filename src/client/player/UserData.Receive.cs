namespace kvo.client.player;

/// <summary>Whether the player has room for a reward.</summary>
public sealed partial class UserData
{
    public bool CanReceivePresent(PresentItem? present)
    {
        if (present == null) return false;

        var wallets = cWalletManager.Instance;
        string rid = present.RewardRid;
        long count = present.reward.count;
        if (wallets.TryCreateWallet(rid, count) is { } wallet)
        {
            if (!wallet.IsInstant)
                return wallet.MaxValue >= wallets.GetPossessCount(wallet.Category, wallet.Name) + count;
            if (wallet.IsStamina) return CanStaminaReceive(count);
            return !wallet.IsPlayerExp || m_expModule.level != m_expModule.level_cap;
        }
        // Units have no limit. Things that the tables don't know are limited by the server.
        return wallets.CreateIconData(rid) is not { } icon || icon is cIconKeysDataUnit
            || icon.GetMaxPossNum() >= icon.GetPossNum() + count;
    }

    public List<cMissionData> WhereReceiveMissions(IEnumerable<int> missionIds) =>
        WhereReceiveMissions(MissionDataBase.Instance.FindArray(missionIds));

    /// <summary>
    /// The missions whose rewards can be received together. Each reward has to fit after the ones before it.
    /// </summary>
    public List<cMissionData> WhereReceiveMissions(IEnumerable<cMissionData> missions)
    {
        var received = new Dictionary<string, long>();
        var result = new List<cMissionData>();
        foreach (var mission in missions)
        {
            cReward[] rewards = [.. mission.Rewards.Where(static reward => reward.Count > 0)];
            if (!Array.TrueForAll(rewards, Fits)) continue;

            foreach (var reward in rewards)
                received[reward.GetRid()] = received.GetValueOrDefault(reward.GetRid()) + reward.Count;
            result.Add(mission);
        }
        return result;

        bool Fits(cReward reward)
        {
            long added = reward.Count + received.GetValueOrDefault(reward.GetRid());
            if (reward is { IsInstant: true, IsStamina: true }) return CanStaminaReceive(added);

            var wallets = cWalletManager.Instance;
            return wallets.GetMaxValue(reward.Category, reward.Name)
                >= wallets.GetPossessCount(reward.Category, reward.Name) + added;
        }
    }
}
