/*
 * Raises the skill of a spirit by one level, for the materials in the recipe of its card's first
 * skill.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

sealed class RaiseSpiritSkill : Rule<KvoEnhanceBomRequest, EnhanceBomResponse200Data>
{
    protected override EnhanceBomResponse200Data Answer(KvoEnhanceBomRequest request, Call call)
    {
        var spirit = call.SpiritOfPlayer(request.instance_id);
        int skill = call.Data.SpiritCards[spirit.card_id].skillId1;
        // This throws when there is no further level or too little material, so the level below
        // rises only after payment.
        call.TakeMaterials(call.Data.SkillRecipes, call.Data.Skills.GetData(skill)?.recipeId ?? 0, spirit.exskill_lv);
        spirit.exskill_lv++;
        call.Missions.Count("skill_up");
        return new EnhanceBomResponse200Data(spirit, new ResourceOrder(Resources.Gold, 0));
    }
}
