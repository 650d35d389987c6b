using kvo.api;

namespace kvo.server.rules.social;

/// <summary>
/// Offers units of players whom this one doesn't follow. Those of followed players come with the follow list, and
/// would be replaced by an offer.
/// </summary>
sealed class OfferRentals : Rule<KvoSelectRentalUnitsRequest, SelectRentalUnitsResponse200Data>
{
    const int Owners = 10, OwnersForOtherTeams = 2;

    /// <summary>
    /// The client only shows units up to this many levels above or below the best one of the player's team.
    /// </summary>
    const int Reach = 4;

    protected override SelectRentalUnitsResponse200Data Answer(KvoSelectRentalUnitsRequest request, Call call)
    {
        int best = call.Player.Units.Max(unit => (int?)unit.r_unit_lv) ?? 1;
        // Most people who play on this server lend nothing.
        var lenders = call.Neighbours.Strangers(call.Player.Code, best, int.MaxValue)
            .Where(static owner => UnitsOf(owner).Any()).ToList();
        var found = lenders.Take(Owners).ToList();
        // The client keeps these offers for ten minutes. Meanwhile the player may take another team, whose units are
        // still new, or train this one.
        int highest = lenders.Max(static owner => (int?)owner.profile!.rank) ?? 0;
        for (int level = Reach; level - Reach < highest; level += 2 * Reach)
            found.AddRange(lenders.OrderBy(owner => Math.Abs(owner.profile!.rank - level)).Take(OwnersForOtherTeams));
        SocialPlayerInfo[] owners = [.. found.DistinctBy(owner => owner.profile!.player_code)];
        return new SelectRentalUnitsResponse200Data(
            [.. owners.SelectMany(UnitsOf)], [.. owners.Select(owner => owner.profile!)],
            [.. owners.Select(owner => owner.text!)]);
    }

    static IEnumerable<SocialRentalUnit> UnitsOf(SocialPlayerInfo owner) =>
        new[] { owner.rental_units!.s1, owner.rental_units.s2, owner.rental_units.s3 }.Where(unit => unit is not null)
            .Select(unit => new SocialRentalUnit(owner.profile!.player_code, 1, unit));
}
