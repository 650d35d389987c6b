using kvo.api;
using kvo.server.data;
using kvo.server.players;

namespace kvo.server.shop;

/// <summary>Offers that are open for some hours each time the player has reached a new rank.</summary>
static class RankSales
{
    const string SalesPeriod = "rank_up";

    public static void Begin(PlayerState player, GameData data, long now)
    {
        foreach (var row in data.Shop.table.Where(static row => row.sales_period == SalesPeriod))
        {
            long end = now + long.Parse(row.sales_conditions_param) * (long)TimeSpan.FromHours(1).TotalSeconds;
            player.Periods.Put(new PeriodInfo($"sales.{row.id}", new(now, end), now));
            player.Limits.Put(new LimitCounter($"shop.{row.id}", 0, now));
        }
    }
}
