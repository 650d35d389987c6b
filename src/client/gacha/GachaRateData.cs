namespace kvo.client.gacha;

/// <summary>The chances of all prizes in a table, from the server.</summary>
public sealed class GachaRateData
{
    public sealed record Prize(cIconKeysData Icon, string Rate, bool IsPickup);

    /// <param name="Rate">The total chance of all prizes of this rarity.</param>
    public sealed record RarityRate(Rarity Rarity, string Rate, Prize[] Prizes);

    /// <param name="prizes">The table of the prizes. The chances only contain their numbers.</param>
    public GachaRateData(IEnumerable<cGachaPrizeData> prizes, ServerData.GetGachaProbabilitiesResponseData reply)
    {
        var known = new List<Prize>();
        foreach (var prize in prizes)
            if (reply.probabilities.TryGetValue(prize.no, out string? rate)
                && cWalletManager.Instance.CreateIconData(prize.prize_type, prize.prize_name) is { } icon)
                known.Add(new Prize(icon, rate ?? "", prize.pickup));

        unitRariryRate = Group(known.Where(static prize => prize.Icon is cIconKeysDataUnit), reply.rarityProbabilities);
        itemRariryRate =
            Group(known.Where(static prize => prize.Icon is not cIconKeysDataUnit), reply.rarityProbabilities);
    }

    /// <summary>From the rarest to the most common.</summary>
    public RarityRate[] unitRariryRate { get; }
    public RarityRate[] itemRariryRate { get; }

    static RarityRate[] Group(IEnumerable<Prize> prizes, Dictionary<string, string?> rates) =>
    [
        .. prizes.GroupBy(static prize => RarityOf(prize.Icon)).OrderByDescending(static group => group.Key.orderVal)
            .Select(group => new RarityRate(group.Key, rates.GetValueOrDefault(group.Key.idName) ?? "",
                [.. group.OrderByDescending(static prize => prize.IsPickup)])),
    ];

    static Rarity RarityOf(cIconKeysData icon) => icon switch
    {
        cIconKeysDataUnit unit => unit.UnitData.RarityData,
        cIconKeysDataGoods goods => goods.Rarity,
        _ => GameDataFactory.Instance.GetRarity(icon.RarityId),
    };
}
