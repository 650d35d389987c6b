using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.limits;

/// <summary>Counters and periods belong to the range with which their id begins: "shop.7" to "shop".</summary>
static class Ranges
{
    public static IEnumerable<LimitCounter> LimitsIn(this PlayerState player, Page page) =>
        player.Limits.Where(counter => page.Ranges.Contains(RangeOf(counter.id!)));

    public static IEnumerable<PeriodInfo> PeriodsIn(this PlayerState player, Page page) =>
        player.Periods.Where(period => page.Ranges.Contains(RangeOf(period.id!)));

    static string RangeOf(string id) => id.Split('.')[0];
}
