/*
 * Moves one ability from the purse into a slot of a unit. The slot is checked before the ability,
 * and the purse is touched only after both are found to fit.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.rules.units;

/// <summary>Gives an ability to a unit. The ability in the same slot becomes free again.</summary>
sealed class AttachAbility : Rule<KvoAttachSkillRequest>
{
    protected override void Answer(KvoAttachSkillRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        var card = call.Data.UnitCards[unit.card_id];
        // With 1 slot on the card, rank 3 and a setting of 4, slots 1 to 3 are open.
        int usable = Math.Max(card.subSkillSlot, unit.rank);
        int most = call.Data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_AttachAbilitySlots);
        if (request.slot_no < 1 || request.slot_no > Math.Min(usable, most))
            throw Refusal.Because("INVALID_SKILL_SLOT");

        string rid = request.skill_id ?? "";
        // Building the id again from the row refuses texts that only share its number. TryTake has
        // to stay last, or a misfit would cost the ability.
        if (call.Data.AttachAbilities.GetData(Resources.NumberOf(rid)) is not { } ability
            || rid != Resources.Ability(ability.id) || !ability.Fits(card, call.Data.JobOf(card))
            || !call.Purse.TryTake(rid, 1))
            throw Refusal.Because("DISPROP_SKILL");

        // 0 marks an empty slot, from which nothing goes back to the purse.
        int before = unit.aa!.Get(request.slot_no);
        if (before != 0) call.Purse.Add(Resources.Ability(before), 1);
        unit.aa!.Put(request.slot_no, ability.id);
        call.Missions.Count("attach");
    }
}
