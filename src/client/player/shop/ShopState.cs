/*
 * Keeps one state per item and per special offer, and answers questions about them. The three
 * UpdateBy methods merge server replies into these lists: counters bring purchase counts and
 * received offers, periods bring sale times, and favors bring the times and acceptability of
 * special offers. They can run in any order, because whichever names an id first creates its
 * state. Ids that a reply omits keep what they had.
 */
using kvo.api;

namespace kvo.client.player;

/// <summary>What the player has bought of limited goods, and the special offers, as the server reports them.</summary>
public sealed class ShopState
{
    /// <summary>The name under which the server counts special offers.</summary>
    public const string SpecialFavorRange = "shop_sp_favor";

    readonly List<ShopItemState> itemStates = [];
    readonly List<ShopSpecialFavorState> m_specialFavorStates = [];

    /// <summary>
    /// Null until something has created the item's state; the getters below turn that into 0, null
    /// or the caller's default.
    /// </summary>
    public ShopItemState? GetItemState(int itemId) => itemStates.Find(state => state.ItemId == itemId);
    public int GetPurchasedCount(int itemId) => GetItemState(itemId)?.GetPurchaseCount() ?? 0;
    public DateTime? GetStartAt(int itemId) => GetItemState(itemId)?.StartAt;
    public DateTime? GetEndtAt(int itemId) => GetItemState(itemId)?.EndAt;
    public bool IsInPeriod(int itemId, bool whenNotExitst) => GetItemState(itemId)?.IsInPeriod ?? whenNotExitst;
    public ShopSpecialFavorState? GetSpecialFavorState(int no) => m_specialFavorStates.Find(state => state.No == no);

    public bool CanReceiveSpecialFavor =>
        m_specialFavorStates.Exists(static state => !state.IsReceived && state.IsAcceptable && state.IsInPeriod);
    /// <summary>
    /// One item must meet all three conditions; an open period of one and remaining stock of
    /// another don't add up.
    /// </summary>
    public bool IsLimitedItemEnable =>
        itemStates.Exists(static state => state.IsTimeLimitedItem && state.IsInPeriod && state.IsPruchaseCount);

    // Whether there are goods that the player hasn't looked at yet. These marks aren't used so far.
    public bool ExistsNotViewShopData => false;
    public bool ExistsNotViewShopDataInWindowType(eShopWindowType windowType) => false;
    public bool ExistsNotViewShopDataInTab(int tabId) => false;

    public void SetPurchasedCount(int itemId, int count, DateTime? lastPurchasedAt)
    {
        var state = GetOrCreateItemState(itemId);
        // The time goes in first, because SetPurchaseCount at once drops the count if the buy
        // cycle no longer covers that time. In the other order it would judge by the previous
        // purchase.
        state.LastPurchasedAt = lastPurchasedAt;
        state.SetPurchaseCount(count);
    }

    /// <summary>
    /// StartAt isn't checked, so an item whose sale is still ahead can be returned. MinBy gives
    /// null when no item passes the filter.
    /// </summary>
    public ShopItemState? FindTimeLimitedItemOfClosestEnd() => itemStates
        .Where(static state => state.IsPruchaseCount && state.IsTimeLimitedItem
            && ClientTime.CalcTimeSpanFromNow(state.EndAt) > TimeSpan.Zero)
        .MinBy(static state => state.EndAt);

    public void UpdateByLimitCounters(IEnumerable<LimitCounter> limitCounters)
    {
        foreach (var counter in limitCounters)
        {
            if (!TryReadId(counter.id, out string kind, out int number)) continue;

            // For a special offer the entry alone marks it as received, whatever its count.
            if (kind == "shop") SetPurchasedCount(number, counter.times, ClientTime.FromWire(counter.counted_at));
            else if (kind == SpecialFavorRange)
                GetOrCreateSpecialFavorState(number).IsReceived = true;
        }
    }

    public void UpdateByPeriods(IEnumerable<PeriodInfo> periods)
    {
        foreach (var info in periods)
        {
            // An entry without a period leaves the times set earlier untouched.
            if (!TryReadId(info.id, out string kind, out int number) || kind != "sales" || info.period == null)
                continue;

            var state = GetOrCreateItemState(number);
            state.StartAt = ClientTime.FromWire(info.period.start_at);
            state.EndAt = ClientTime.FromWire(info.period.end_at);
        }
    }

    public void UpdateBySpecialFavors(IEnumerable<SpecialFavorData> specialFavors)
    {
        foreach (var favor in specialFavors)
        {
            var state = GetOrCreateSpecialFavorState(favor.no);
            state.StartAt = ClientTime.FromWire(favor.start_at);
            state.EndAt = ClientTime.FromWire(favor.end_at);
            state.IsAcceptable = favor.is_acceptable_of_card;
        }
    }

    public ShopSpecialFavorState GetOrCreateSpecialFavorState(int no)
    {
        if (GetSpecialFavorState(no) is { } held) return held;

        var added = new ShopSpecialFavorState(no);
        m_specialFavorStates.Add(added);
        return added;
    }

    ShopItemState GetOrCreateItemState(int itemId)
    {
        if (GetItemState(itemId) is { } held) return held;

        var added = new ShopItemState(itemId);
        itemStates.Add(added);
        return added;
    }

    /// <summary>Splits an id: "shop.7" has the kind "shop" and the number 7.</summary>
    static bool TryReadId(string? id, out string kind, out int number)
    {
        // A null id becomes one empty word, which fails to parse. The last word is the number, so
        // "shop" without one fails too and the callers skip the entry.
        string[] words = (id ?? "").Split('.');
        kind = words[0];
        return int.TryParse(words[^1], out number);
    }
}
