/*
 * Builds a reward's resource id from its category and name, and compares it with a server item,
 * whose id may have a further "wallet" or "skill" in front.
 */
using ServerData;

namespace kvo.client.player;

public static class RewardExtensions
{
    extension(cReward reward)
    {
        public string GetRid() => cWalletManager.GetWalletRid(reward.Category, reward.Name);
        public bool IsSame(ItemData data) => cWalletManager.IsSameResource(data.rid, reward.GetRid());
    }
}
