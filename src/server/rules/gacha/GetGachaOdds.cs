/*
 * Turns the odds of one offer into percentage texts. Answer refuses an unknown or closed offer,
 * takes the rates from PrizeDraw and has Text divide each of them by their sum. Rarities groups
 * the same rates and uses the same sum, so the two tables agree with each other.
 */
using kvo.api;
using kvo.database;
using kvo.server.gacha;
using kvo.server.players;

namespace kvo.server.rules.gacha;

/// <summary>Returns the chances that the draw itself uses, as texts for the player.</summary>
sealed class GetGachaOdds : Rule<KvoGetGachaProbabilitiesRequest, GetGachaProbabilitiesResponse200Data>
{
    protected override GetGachaProbabilitiesResponse200Data Answer(KvoGetGachaProbabilitiesRequest request, Call call)
    {
        var offer = Offer.Find(call, request.gacha_id)
            ?? throw Refusal.Invalid($"there is no gacha {request.gacha_id}");
        if (!offer.IsOpen) throw Refusal.Because("OUT_OF_SCHEDULE");

        var odds = new PrizeDraw(call).OddsOf(request.needs_alt_table ? offer.BetterPrizes : offer.Prizes);
        // Rates are relative weights and need not add up to 100, so each text is a share of this
        // sum.
        double all = odds.Sum(entry => entry.Rate);
        var prizes = odds.Select(entry => new GachaPrizeProbability(
            entry.Prize.no, Resources.Id(entry.Prize.prize_type, entry.Prize.prize_name), entry.Prize.prize_num,
            Text(entry.Rate, all)));
        return new GetGachaProbabilitiesResponse200Data(
            [.. prizes], request.needs_rarity_table ? Rarities(call, odds, all) : null);
    }

    /// <summary>
    /// Adds up the rates of the prizes that share a rarity, with the highest orderVal first.
    /// </summary>
    static GachaRarityProbability[] Rarities(Call call, IEnumerable<(cGachaPrizeData Prize, double Rate)> odds,
        double all) =>
        [.. odds
            .GroupBy(
                entry => call.Data.RarityOf(Resources.Id(entry.Prize.prize_type, entry.Prize.prize_name)),
                entry => entry.Rate)
            .OrderByDescending(rarity => rarity.Key.orderVal)
            .Select(rarity => new GachaRarityProbability($"rarity.{rarity.Key.idName}", Text(rarity.Sum(), all)))];

    /// <summary>
    /// A rate of 3 in a total of 200 becomes 1.500%.
    /// </summary>
    static string Text(double rate, double all) => $"{rate / all * 100:0.000}%";
}
