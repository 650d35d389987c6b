/*
 * Equips a list of gear piece by piece, paying one item from the purse for each. A missing list
 * changes nothing.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

/// <summary>Puts gear into its slot. It can't be taken off again.</summary>
sealed class EquipGear : Rule<KvoEquipGearRequest>
{
    protected override void Answer(KvoEquipGearRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        foreach (var wanted in request.equip ?? [])
        {
            int slot = Gear.SlotOf(wanted.slot);
            // The sign is tested first, so that Get never sees a negative slot. A slot filled
            // earlier in the same request counts as taken too.
            if (slot < 0 || unit.gear_set!.Get(slot) != 0) throw Refusal.Because("INVALID_GEAR_SLOT");
            if (call.Data.Equipment.GetData(wanted.id) is not { } gear
                || call.Data.PatternOf(unit)?.pattern[slot] != gear.item_id)
                throw Refusal.Because("DISPROP_GEAR");
            if (!call.Purse.TryTake(gear.item_id, 1)) throw Refusal.Because("NOT_ENOUGH_MATERIAL");

            // The purse and the pattern go by item, but the slot keeps the equipment id.
            unit.gear_set!.Put(slot, gear.id);
            call.Missions.Count("equip");
        }
    }
}
