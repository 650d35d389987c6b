namespace kvo.client.player;

/// <summary>Something that a bingo costs or gives.</summary>
public sealed record BingoWalletData(string WalletCategory, string WalletName, int Count)
{
    public string Rid => cWalletManager.GetWalletRid(WalletCategory, WalletName);

    /// <summary>
    /// Whether the player has no room for this reward. There is always room for something new. It
    /// has to be asked before the reward arrives, because it is counted afterwards.
    /// </summary>
    public bool IsOverflowReceive() => cWalletManager.Instance.GetWalletNumDictionary()
        .Any(held => cWalletManager.IsSameResource(held.Key, Rid) && held.Value.Cap < (long)held.Value.Count + Count);

    public static IReadOnlyList<BingoWalletData> From(IEnumerable<cReward> rewards) =>
        [.. rewards.Select(
            static reward => new BingoWalletData(reward.Category, reward.Name, unchecked((int)reward.Count)))];
}
