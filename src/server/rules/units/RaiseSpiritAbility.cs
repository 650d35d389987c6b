/*
 * Raises the ability of a spirit by one level, for the materials in the recipe of the card's first
 * ability.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class RaiseSpiritAbility : Rule<KvoEnhanceBomPassiveSkillRequest, EnhanceBomPassiveSkillResponse200Data>
{
    protected override EnhanceBomPassiveSkillResponse200Data Answer(KvoEnhanceBomPassiveSkillRequest request, Call call)
    {
        var spirit = call.SpiritOfPlayer(request.instance_id);
        int ability = call.Data.SpiritCards[spirit.card_id].ability.FirstOrDefault();
        // The price goes by the level before the raise: from 3 to 4, the recipe's entry for 3
        // counts.
        call.TakeMaterials(call.Data.AbilityRecipes, call.Data.Abilities.GetData(ability)?.recipeId ?? 0, spirit.passive_lv);
        spirit.passive_lv++;
        call.Missions.Count("skill_up");
        return new EnhanceBomPassiveSkillResponse200Data(spirit);
    }
}
