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
        ShopDataBase.Instance.GetData(itemId) is { } row && row.LeftAfter(purchasedCount) > 0;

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
        if (purchasedCount > 0 && LastPurchasedAt is { } last && ShopDataBase.Instance.GetData(itemId) is { } row
            && !row.BuyCycle.StillCounts(last, ClientTime.Now))
            purchasedCount = 0;
    }
}
