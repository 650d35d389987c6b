/*
 * Raises the skill of a support unit by one level, once the materials for its present level are
 * taken.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

sealed class RaiseSupportUnitSkill : Rule<KvoEnhanceBomRequest, EnhanceBomResponse200Data>
{
    protected override EnhanceBomResponse200Data Answer(KvoEnhanceBomRequest request, Call call)
    {
        var supportUnit = call.SupportUnitOfPlayer(request.instance_id);
        int skill = call.Data.SupportUnitCards[supportUnit.card_id].skillId1;
        call.TakeMaterials(call.Data.SkillRecipes, call.Data.Skills.GetData(skill)?.recipeId ?? 0,
            supportUnit.exskill_lv);
        supportUnit.exskill_lv++;
        call.Missions.Count("skill_up");
        // The reply carries 0 gold, whatever materials the recipe took.
        return new EnhanceBomResponse200Data(supportUnit, new ResourceOrder(Resources.Gold, 0));
    }
}
