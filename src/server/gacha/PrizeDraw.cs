/*
 * Draws a prize and delivers it. OddsOf joins a table's prizes with their rates, Draw picks one by
 * weight, and Hand gives it to the player and reports the result.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.gacha;

/// <summary>Draws from a prize table and hands over what came out.</summary>
public sealed class PrizeDraw(Call call)
{
    public IReadOnlyList<(cGachaPrizeData Prize, double Rate)> OddsOf(string table)
    {
        var rates = call.Data.PrizeRates.table.Where(prize => prize.table_id == table)
            .ToDictionary(prize => prize.no, prize => (double)prize.rate);
        // An unknown table gives an empty list, and a prize without a rate gets 0.
        return [.. (call.Data.Prizes.GetData(table)?.Prizes ?? [])
            .Select(prize => (prize, rates.GetValueOrDefault(prize.no)))];
    }

    public GachaPrizeResult Draw(string table)
    {
        // With rates 1 and 3 and a random 0.5, the place is 2, which passes the first prize and
        // falls in the second.
        var prize = OddsOf(table).Pick(call.Random, entry => entry.Rate).Prize;
        return Hand(prize.no, Resources.Id(prize.prize_type, prize.prize_name), prize.prize_num);
    }

    public GachaPrizeResult Hand(int no, string rid, int count)
    {
        if (!rid.StartsWith("unit.", StringComparison.Ordinal))
            return new GachaPrizeResult(no, call.Delivery.Give(rid, count), null);

        // This must be asked before GiveUnit, which may add the very unit.
        bool isKnown = call.Units.OfCard(Resources.NumberOf(rid)) is not null;
        var (unit, instead) = call.Delivery.GiveUnit(Resources.NumberOf(rid));
        return new GachaPrizeResult(no, new ResourceDeliverResult(rid, 1, 1, 0, 0, [], null),
            new GachaUnitAnnotation(unit.r_unit_lv, isKnown, instead));
    }
}
