using kvo.api;

namespace kvo.server.rules.social;

/// <summary>
/// Offers units of players whom this one doesn't follow. Those of followed players come with the follow list, and
/// would be replaced by an offer.
/// </summary>
sealed class OfferRentals : Rule<KvoSelectRentalUnitsRequest, SelectRentalUnitsResponse200Data>
{
    const int Owners = 10;

    protected override SelectRentalUnitsResponse200Data Answer(KvoSelectRentalUnitsRequest request, Call call)
    {
        // The client leaves out units that are more than four levels above or below the player's best.
        int level = call.Player.Units.Max(unit => (int?)unit.r_unit_lv) ?? 1;
        var owners = call.Neighbours.Strangers(call.Player.Code, level, Owners);
        return new SelectRentalUnitsResponse200Data(
            [.. owners.SelectMany(UnitsOf)], [.. owners.Select(owner => owner.profile!)],
            [.. owners.Select(owner => owner.text!)]);
    }

    static IEnumerable<SocialRentalUnit> UnitsOf(SocialPlayerInfo owner) =>
        new[] { owner.rental_units!.s1, owner.rental_units.s2, owner.rental_units.s3 }.Where(unit => unit is not null)
            .Select(unit => new SocialRentalUnit(owner.profile!.player_code, 1, unit));
}
