using kvo.api;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.shop;

/// <summary>Offers that are open for some hours each time the player has reached a new rank.</summary>
static class RankSales
{
    const string SalesPeriod = "rank_up";

    public static void Begin(Call call)
    {
        foreach (var row in call.Data.Shop.table.Where(static row => row.sales_period == SalesPeriod))
        {
            long end = call.Now + long.Parse(row.sales_conditions_param) * (long)TimeSpan.FromHours(1).TotalSeconds;
            call.Player.Periods.Put(new PeriodInfo($"sales.{row.id}", new(call.Now, end), call.Now));
            call.Player.Limits.Put(new LimitCounter($"shop.{row.id}", 0, call.Now));
        }
    }
}
