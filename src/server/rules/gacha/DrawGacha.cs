/*
 * Draws prizes from a gacha offer, one or more times in one request. The conditions are checked
 * before the price is taken; then come the main prizes, the fixed extras and the lucky ones left
 * to chance. At the end the draws are counted for the offer, the tutorial and the missions.
 */
using kvo.api;
using kvo.server.gacha;
using kvo.server.players;

namespace kvo.server.rules.gacha;

sealed class DrawGacha : Rule<KvoDrawGachaRequest, DrawGachaResponse200Data>
{
    protected override DrawGachaResponse200Data Answer(KvoDrawGachaRequest request, Call call)
    {
        var offer = Offer.Find(call, request.gacha_id)
            ?? throw Refusal.Invalid($"there is no gacha {request.gacha_id}");
        int times = request.exec_num;
        if (times < 1) throw Refusal.Invalid("there is nothing to draw");
        // A max_batch of 0 still allows a single draw.
        if (times > Math.Max(1, offer.Row.max_batch)) throw Refusal.Because("TOO_LARGE_NUM_OF_TRIALS");
        if (!offer.IsOpen) throw Refusal.Because("OUT_OF_SCHEDULE");
        if (offer.IsTutorial && !call.Tutorial.IsDrawNext) throw Refusal.Because("NOT_QUALIFIED");
        if (times > offer.DrawsLeft) throw Refusal.Because("LIMIT_OVER_OF_GACHA_TRIES");
        if (!call.Purse.TryTake(offer.CostRid, offer.Cost * times)) throw Refusal.Because("NOT_ENOUGH_COST");

        int prizes = (int)offer.Row.draw;
        var draw = new PrizeDraw(call);
        // The remainder is the place within one draw, so each draw has its own last prize. With 10
        // prizes and 2 times, i runs from 0 to 19, and prizes 9 and 19 may come from the better
        // table.
        GachaPrizeResult[] main =
            [.. Enumerable.Range(0, prizes * times).Select(i => draw.Draw(TableOf(offer, prizes, i % prizes)))];
        ResourceDeliverResult[] extra = [.. (call.Data.ExtraPrizes.GetData(offer.ExtraPrizes)?.Prizes ?? [])
            .Select(prize =>
                call.Delivery.Give(Resources.Id(prize.prize_type, prize.prize_name), prize.prize_num * times))];

        // DrawExtras is a lazy query; spreading it into the array makes its rolls and deliveries
        // happen here, once. It rolls for each main prize, so 20 prizes give 20 chances per
        // matching row.
        ResourceDeliverResult[] lucky = [.. DrawExtras(call, offer.Row.enclosure_id, main.Length)];

        offer.CountDraws(times);
        if (offer.IsTutorial) call.Tutorial.Draw();
        call.Missions.Count("gacha", main.Length);
        return new DrawGachaResponse200Data(main, extra, lucky, times);
    }

    /// <summary>Each unit from a draw may bring something extra.</summary>
    static IEnumerable<ResourceDeliverResult> DrawExtras(Call call, string banner, int people) =>
        from prize in call.Data.LuckyPrizes.table
        where prize.enclosure_id == banner
        let times = Enumerable.Range(0, people).Count(_ => call.Random.Next(100) < prize.percent)
        where times > 0
        select call.Delivery.Give(Resources.Id(prize.prize_type, prize.prize_name), prize.prize_num * times);

    /// <summary>
    /// The better table needs an offer that names one and a draw of at least two prizes; a single
    /// prize comes from the normal table.
    /// </summary>
    static string TableOf(Offer offer, int prizes, int number) =>
        number == prizes - 1 && prizes > 1 && offer.BetterPrizes != "" ? offer.BetterPrizes : offer.Prizes;
}
