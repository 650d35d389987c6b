/*
 * Sets the units that the player lends, replacing all three slots at once. A slot of 0 is empty;
 * the others have to name different units of the player.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class LendUnits : Rule<KvoUpdateSocialRentalUnitsRequest>
{
    protected override void Answer(KvoUpdateSocialRentalUnitsRequest request, Call call)
    {
        if (request.rental_units is not { } wanted) throw Refusal.Invalid("there are no units in the request");

        int[] slots = [wanted.s1, wanted.s2, wanted.s3];
        int[] units = [.. slots.Where(id => id != 0)];
        if (!units.All(call.Player.Units.Has)) throw Refusal.Invalid("the player doesn't have all of these units");
        if (units.Distinct().Count() != units.Length) throw Refusal.Invalid("a unit can be lent once");

        // The slots are stored with their gaps: 7, 0, 9 leaves the second one empty.
        call.Player.Record.Change().LentUnits = slots;
    }
}
