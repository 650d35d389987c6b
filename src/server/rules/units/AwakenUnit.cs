/*
 * Spends a unit's awakening points on slots, or closes all slots again. The unit keeps the points
 * it gained in all_pt and those it spent in used_pt. A reset therefore only empties the slots and
 * sets used_pt to 0, after which all points can be spent anew.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

/// <summary>Awakens abilities with the unit's points. An empty list resets them, for some gold.</summary>
sealed class AwakenUnit : Rule<KvoAwakeningUnitRequest, AwakeningUnitResponse200Data>
{
    protected override AwakeningUnitResponse200Data Answer(KvoAwakeningUnitRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        var awakening = unit.upa!;
        // A missing list counts as an empty one and also resets.
        if (request.skills is not { Length: > 0 } slots) Reset(call, awakening);
        else
        {
            var card = call.Data.UnitCards[unit.card_id];
            int[] costs =
                [card.awakingCost1, card.awakingCost2, card.awakingCost3, card.awakingCost4, card.awakingCost5];
            int[] open = awakening.skills ?? [];
            // Slots count from 1, and each opens once, whether it is repeated in the request or
            // open already. The range check also protects the index into costs below.
            if (slots.Distinct().Count() != slots.Length
                || slots.Any(slot => slot < 1 || slot > costs.Length || open.Contains(slot)))
                throw Refusal.Because("HAS_INVALID_SLOT");

            // With costs of 1, 2 and 3, slots 1 and 3 add 4. A unit with 3 of 6 points used would
            // reach 7 and is refused.
            awakening.used_pt += slots.Sum(slot => costs[slot - 1]);
            if (awakening.used_pt > awakening.all_pt) throw Refusal.Because("NOT_ENOUGH_SKILL_POINT");
            awakening.skills = [.. open, .. slots];
        }
        return new AwakeningUnitResponse200Data(0);
    }

    static void Reset(Call call, PlayerUnitUpa awakening)
    {
        // Refused before the payment, so that no gold is taken for a reset that changes nothing.
        if (awakening.skills is not { Length: > 0 }) throw Refusal.Because("ALREADY_EMPTY_SLOT");
        if (!call.Purse.TryTake(Resources.Gold, WireLimits.AwakeningResetPrice))
            throw Refusal.Because("NOT_ENOUGH_WALLET_FOR_RESET");

        awakening.skills = [];
        awakening.used_pt = 0;
    }
}
