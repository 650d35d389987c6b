/*
 * Raises the ability of a support unit by one level; the recipe comes from the first ability of
 * its card.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class RaiseSupportUnitAbility : Rule<KvoEnhanceBomPassiveSkillRequest, EnhanceBomPassiveSkillResponse200Data>
{
    protected override EnhanceBomPassiveSkillResponse200Data Answer(KvoEnhanceBomPassiveSkillRequest request, Call call)
    {
        var supportUnit = call.SupportUnitOfPlayer(request.instance_id);
        // A card without abilities gives 0 here. If that has no data either, recipe 0 is looked
        // up, and without an entry the request is refused.
        int ability = call.Data.SupportUnitCards[supportUnit.card_id].ability.FirstOrDefault();
        call.TakeMaterials(call.Data.AbilityRecipes, call.Data.Abilities.GetData(ability)?.recipeId ?? 0,
            supportUnit.passive_lv);
        supportUnit.passive_lv++;
        call.Missions.Count("skill_up");
        return new EnhanceBomPassiveSkillResponse200Data(supportUnit);
    }
}
