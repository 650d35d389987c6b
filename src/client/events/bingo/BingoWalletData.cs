namespace kvo.client.events;

/// <summary>Something that a bingo takes or gives.</summary>
public sealed record BingoWalletData(string WalletCategory, string WalletName, int Count)
{
    public string Rid => cWalletManager.GetWalletRid(WalletCategory, WalletName);

    /// <summary>The player couldn't hold so many more. Of what he has never had he can.</summary>
    public bool IsOverflowReceive() => cWalletManager.Instance.GetWalletNumDictionary().TryGetValue(Rid, out var held) && held.Cap < (long)held.Count + Count;

    public static IReadOnlyList<BingoWalletData> From(IEnumerable<cReward> rewards) =>
        [.. rewards.Select(static reward => new BingoWalletData(reward.Category, reward.Name, unchecked((int)reward.Count)))];
}
