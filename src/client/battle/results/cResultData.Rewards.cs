using ServerData;

namespace kvo.client.battle;

/// <summary>Why a reward was given. Each reason has its own mark on the icon.</summary>
public enum eRewardType { None = 0, QuestFirstClear = 1, QuestFirstComplete = 2, QuestDrop = 3, QuestClear = 4 }

public sealed partial class cResultData
{
    /// <summary>All rewards with their reasons, in the order in which they are shown.</summary>
    public IEnumerable<(eRewardType Type, ItemData Item)> GetRewardsWithType() =>
    [
        .. Of(eRewardType.QuestFirstClear, Res.initial_rewards),
        .. Of(eRewardType.QuestFirstComplete, Res.master_rewards),
        .. Of(eRewardType.QuestDrop, Res.loot_rewards),
        .. Of(eRewardType.QuestClear, Res.clear_rewards),
    ];

    public IEnumerable<ItemData> GetDelegateRewards() => Res.delegate_rewards ?? [];

    /// <summary>Everything that the run has brought, gold included.</summary>
    public IEnumerable<ItemData> GetAllRewards()
    {
        var all = GetRewardsWithType().Select(static reward => reward.Item).Concat(GetDelegateRewards())
            .Concat(Res.auto_generate ?? []);
        return Res.gold > 0 ? all.Append(new ItemData(cWalletManager.GoldRid, Res.gold)) : all;
    }

    /// <summary>Whether the player can't keep all of the rewards, because one of them has reached its limit.</summary>
    public bool IsMaxWalletReward() => GetAllRewards().Any(item =>
        PrevWalletList.TryGetValue(item.rid, out var before) && before.Count + item.count > before.Cap);

    static IEnumerable<(eRewardType, ItemData)> Of(eRewardType type, List<ItemData>? items) =>
        (items ?? []).Select(item => (type, item));
}
