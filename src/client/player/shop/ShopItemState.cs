namespace kvo.client.player;

/// <summary>How often the player has bought something, and the period in which it is offered.</summary>
public sealed class ShopItemState(int itemId)
{
    int purchasedCount;

    public int ItemId => itemId;
    public DateTime? LastPurchasedAt { get; set; }
    public DateTime? StartAt { get; set; }
    public DateTime? EndAt { get; set; }

    public bool IsTimeLimitedItem => StartAt != null || EndAt != null;
    public bool IsInPeriod => ClientTime.IsInRange(StartAt, EndAt);

    /// <summary>Whether something was left to buy, according to the last reply.</summary>
    public bool IsPruchaseCount =>
        ShopDataBase.Instance.GetData(itemId) is { } row && !(row.IsBuyLimitItem && purchasedCount >= row.buylimit);

    public void SetPurchaseCount(int count)
    {
        purchasedCount = count;
        ResetPurchaseCount();
    }

    public int GetPurchaseCount()
    {
        ResetPurchaseCount();
        return purchasedCount;
    }

    public void ResetPurchaseCount()
    {
        if (purchasedCount < 1 || LastPurchasedAt is not { } last
            || ShopDataBase.Instance.GetData(itemId) is not { } row)
            return;

        var cycle = new LimitCycle(row.LimitResetTrigger, row.DayOfWeekForReset, row.DayOfMonthForReset,
            row.DateTimeForReset);
        if (!cycle.StillCounts(last, ClientTime.Now)) purchasedCount = 0;
    }
}
