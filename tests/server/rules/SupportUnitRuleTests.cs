/*
 * Raises the skill and the ability of one support unit step by step along their recipes. The test
 * looks up both recipes through the unit's card, and Raise then plays through each of them with
 * the matching request.
 */
using kvo.api;
using kvo.database;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests.rules;

public sealed class SupportUnitRuleTests : IDisposable
{
    const int Card = 201;

    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Skill_and_ability_of_a_support_unit_can_be_raised_to_the_highest_level()
    {
        m_game.Arrange(call => call.Delivery.Give($"bom.{Card}", 1));
        var (data, supportUnit) = (m_game.World.Data, m_game.Player.SupportUnits.Single());
        var card = data.SupportUnitCards[Card];
        // The level is passed as a function because it must be read again after each request.
        Raise(data.SkillRecipes, data.Skills.GetData(card.skillId1)!.recipeId,
            new KvoEnhanceBomRequest(supportUnit.instance_id), () => m_game.Player.SupportUnits.Single().exskill_lv);
        Raise(data.AbilityRecipes, data.Abilities.GetData(card.ability[0])!.recipeId,
            new KvoEnhanceBomPassiveSkillRequest(supportUnit.instance_id), () =>
                m_game.Player.SupportUnits.Single().passive_lv);
    }

    public void Dispose() => m_game.Dispose();

    void Raise(cSkillRecipeTable recipes, int recipe, RequestBasic request, Func<int> level)
    {
        foreach (var step in recipes.GetData(recipe)!.recipes)
        {
            int before = level();
            // Giving the negative of the current count empties the stock, so leftovers or starting
            // gifts can't pay for a step.
            foreach (var material in step.recipe) m_game.Give(material.recipe, -m_game.Count(material.recipe));
            foreach (var material in step.recipe)
            {
                // Asked before each material arrives: a step with three materials is refused three
                // times, the last time with just one missing.
                m_game.Refusal(request);
                m_game.Give(material.recipe, material.count);
            }
            m_game.Data(request);
            Assert.Equal(before + 1, level());
            Assert.All(step.recipe, material => Assert.Equal(0, m_game.Count(material.recipe)));
        }
        // With the recipe's steps used up, there is no further level to reach.
        m_game.Refusal(request);
    }
}
