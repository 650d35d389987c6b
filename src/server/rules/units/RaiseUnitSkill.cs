/*
 * Raises one of a unit's three skills by one level, paid by the recipe of that skill.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class RaiseUnitSkill : Rule<KvoEnhanceUnitExSkillRequest, EnhanceUnitExSkillResponse200Data>
{
    protected override EnhanceUnitExSkillResponse200Data Answer(KvoEnhanceUnitExSkillRequest request, Call call)
    {
        var unit = call.UnitOfPlayer(request.instance_id);
        int slot = request.slot_no;
        // This has to come first: it limits the slot to 1 to 3, while LevelOf and Raise treat any
        // other number as the third skill.
        if (!SkillSlots.IsOpen(unit, slot))
            throw Refusal.Invalid($"skill {slot} of unit {unit.instance_id} isn't open");

        // Slots count from 1 and the array from 0, so slot 2 reads index 1.
        int skill = call.Data.UnitCards[unit.card_id].SkillIds[slot - 1];
        call.TakeMaterials(call.Data.SkillRecipes, call.Data.Skills.GetData(skill)?.recipeId ?? 0,
            SkillSlots.LevelOf(unit, slot));
        SkillSlots.Raise(unit, slot);
        call.Missions.Count("skill_up");
        return new EnhanceUnitExSkillResponse200Data(unit);
    }
}
