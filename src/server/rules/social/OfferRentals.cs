using kvo.api;

namespace kvo.server.rules.social;

/// <summary>
/// Friends of players whom this one doesn't follow: for the client, an offer replaces what it knows of the owner.
/// Those of followed players come with the follow list.
/// </summary>
sealed class OfferRentals : Rule<KvoSelectRentalUnitsRequest, SelectRentalUnitsResponse200Data>
{
    const int Owners = 8;

    protected override SelectRentalUnitsResponse200Data Answer(KvoSelectRentalUnitsRequest request, Call call)
    {
        // A little above the player's own best friend, so that borrowing helps.
        int level = call.Player.Units.Max(unit => (int?)unit.r_unit_lv) ?? 1;
        var owners = call.Neighbours.Strangers(call.Player.Code, level + 5, Owners).Where(owner => FirstOf(owner) is not null).ToList();
        return new SelectRentalUnitsResponse200Data(
            [.. owners.Select(owner => new SocialRentalUnit(owner.profile!.player_code, 1, FirstOf(owner)))], [.. owners.Select(owner => owner.profile!)], [.. owners.Select(owner => owner.text!)]);
    }

    static string? FirstOf(SocialPlayerInfo owner) => owner.rental_units!.s1 ?? owner.rental_units.s2 ?? owner.rental_units.s3;
}
