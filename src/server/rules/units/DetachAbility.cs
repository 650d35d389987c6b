/*
 * Takes an ability out of a unit's slot and returns it to the purse. It is read before the slot is
 * set to 0, which marks an empty slot.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

sealed class DetachAbility : Rule<KvoDetachSkillRequest>
{
    protected override void Answer(KvoDetachSkillRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        int ability = unit.aa!.Get(request.slot_no);
        if (ability == 0) throw Refusal.Because("INVALID_SKILL_SLOT");

        unit.aa!.Put(request.slot_no, 0);
        call.Purse.Add(Resources.Ability(ability), 1);
    }
}
