using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.shop;

/// <summary>An offer in the shop, and how much of it this player has bought.</summary>
public sealed class Goods(Call call, cShopData row)
{
    /// <summary>Whether the offer is open. For some of them the time depends on the player.</summary>
    public bool IsOnSale => !row.IsSalesPeriodData ? call.IsInTerm(row.startDate, row.endDate)
        : call.Player.Periods.Find($"sales.{row.id}")?.period is { } period
        && call.Now >= period.start_at && !call.IsOver(period.end_at);

    /// <summary>Whether the player would get anything new, because some things can be owned only once.</summary>
    public bool IsWorthBuying => !row.shopItems.Rewards.Select(reward => reward.Id()).Any(IsUseless);

    public long Left => row.LeftAfter(Bought);

    string CounterId => $"shop.{row.id}";

    int Bought => call.Player.Limits.Find(CounterId) is { } counter
        && row.BuyCycle.StillCounts(GameCalendar.ToGameTime(counter.counted_at), call.GameTime) ? counter.times : 0;

    /// <summary>Takes the price. False when the player doesn't have enough.</summary>
    public bool TryPay(int quantity)
    {
        long price = (long)row.price * quantity;
        if (price > int.MaxValue || !call.Purse.TryTake(Resources.Id(row.price_category, row.price_name), (int)price))
            return false;

        call.Player.Limits.Put(new LimitCounter(CounterId, Bought + quantity, call.Now));
        return true;
    }

    /// <summary>Whether it is a costume that the player has, or the key of a skill that is unlocked already.</summary>
    bool IsUseless(string rid) =>
        rid.StartsWith("item.unit_skin.", StringComparison.Ordinal) && call.Purse.Count(rid) > 0
        || SkillKey.Parse(rid) is { } key && call.Units.OfCard(key.Card) is { } unit
            && (unit.flags & key.Flag) == key.Flag;
}
