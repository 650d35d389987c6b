namespace kvo.client.player;

/// <summary>Something that a bingo takes or gives.</summary>
public sealed record BingoWalletData(string WalletCategory, string WalletName, int Count)
{
    public string Rid => cWalletManager.GetWalletRid(WalletCategory, WalletName);

    /// <summary>
    /// Whether the player has no room for so many more. There is always room for what he has never had. Ask before the
    /// rewards arrive, because afterwards they are counted already.
    /// </summary>
    public bool IsOverflowReceive() => cWalletManager.Instance.GetWalletNumDictionary()
        .Any(held => cWalletManager.IsSameResource(held.Key, Rid) && held.Value.Cap < (long)held.Value.Count + Count);

    public static IReadOnlyList<BingoWalletData> From(IEnumerable<cReward> rewards) =>
        [.. rewards.Select(
            static reward => new BingoWalletData(reward.Category, reward.Name, unchecked((int)reward.Count)))];
}
