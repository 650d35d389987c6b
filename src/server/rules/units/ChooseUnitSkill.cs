using kvo.api;

namespace kvo.server.rules.units;

/// <summary>Chooses the skill that a unit uses for the player, or for those who borrow it.</summary>
sealed class ChooseUnitSkill : Rule<KvoEquipExSkillRequest>
{
    protected override void Answer(KvoEquipExSkillRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        if (!SkillSlots.IsOpen(unit, request.slot_no)) throw Refusal.Because("INVALID_SKILL_SLOT");

        switch (request.ModeIs())
        {
            case EquipExSkillRequest.EnumMode.primary: unit.primary_exskill = request.slot_no; break;
            case EquipExSkillRequest.EnumMode.rental: unit.rental_exskill = request.slot_no; break;
            default: throw Refusal.Invalid($"the mode is \"{request.mode}\"");
        }
    }
}
