using kvo.api;

namespace ServerData;

/// <summary>The results of a draw or a box, as flat lists.</summary>
public sealed class DrawGachaResponseData : ResponseDataBase
{
    public readonly List<ItemData> mainPrizes = [];
    public readonly List<ItemData> bonusPrizes = [];
    public readonly List<ItemData> rndBonusPrizes = [];

    /// <summary>What the player got in place of prizes, such as those already owned, and in place of these.</summary>
    public readonly List<ItemData> derivedPrizes = [];

    public IEnumerable<ItemData> AllPrizes =>
        mainPrizes.Concat(bonusPrizes).Concat(rndBonusPrizes).Concat(derivedPrizes);

    /// <summary>Replaces the results of an earlier reply to the same request.</summary>
    public void AddRewards(IEnumerable<GachaPrizeResult> gachaMainPrizes, ResourceDeliverResult[]? extraPrizes,
        ResourceDeliverResult[]? rnd_extra_prizes)
    {
        foreach (var list in (List<ItemData>[])[mainPrizes, bonusPrizes, rndBonusPrizes, derivedPrizes]) list.Clear();
        foreach (var main in gachaMainPrizes)
        {
            var prize = main.prize ?? throw new FormatException("A main prize is empty.");
            mainPrizes.Add(main.prize_unit_ant is { lv: not 0 } unit
                ? new ItemDataUnit(prize)
                {
                    level = unit.lv, isDup = unit.is_dup,
                    dupItems = [.. (unit.dup_items ?? []).Select(static item => new ItemData(item))]
                }
                : new ItemData(prize));
            AddDerivedRewards(prize);
        }
        foreach (var prize in extraPrizes ?? [])
        {
            bonusPrizes.Add(new ItemData(prize));
            AddDerivedRewards(prize);
        }
        foreach (var prize in rnd_extra_prizes ?? [])
        {
            rndBonusPrizes.Add(new ResultItemData(prize));
            AddDerivedRewards(prize);
        }
    }

    void AddDerivedRewards(ResourceDeliverResult prize)
    {
        foreach (var derived in prize.derived ?? [])
        {
            derivedPrizes.Add(new ItemData(derived));
            AddDerivedRewards(derived);
        }
    }
}
