/*
 * Gives the rules of this folder their common steps: finding a record of the player to write to,
 * and paying for a level. Failures are thrown as refusals, so callers need no checks of their own.
 */
using kvo.api;
using kvo.database;

namespace kvo.server.rules.units;

static class UnitRequests
{
    /// <summary>Finds a unit of the player, to be changed.</summary>
    public static PlayerUnit UnitOfPlayer(this Call call, int instance)
    {
        if (!call.Player.Units.Has(instance)) throw Refusal.Invalid($"the player has no unit {instance}");

        // Change also notes the unit to be stored and sent to the client, so don't use this method
        // only to read.
        var unit = call.Player.Units.Change(instance);
        unit.updated_at = call.Now;
        return unit;
    }

    public static PlayerBom SupportUnitOfPlayer(this Call call, int instance)
    {
        if (!call.Player.SupportUnits.Has(instance))
            throw Refusal.Invalid($"the player has no support unit {instance}");

        var supportUnit = call.Player.SupportUnits.Change(instance);
        supportUnit.updated_at = call.Now;
        return supportUnit;
    }

    /// <summary>Takes the materials that a recipe needs between two levels.</summary>
    public static void TakeMaterials(this Call call, cSkillRecipeTable recipes, int recipe, int level)
    {
        // Recipes are looked up by the present level; no entry means that there is no next one.
        if (recipes.GetData(recipe, level) is not { } set) throw Refusal.Because("ALREADY_MAX_LEVEL");
        // All stops at the first material that can't be taken.
        if (!set.recipe.All(material => call.Purse.TryTake(material.recipe, material.count)))
            throw Refusal.Because("NOT_ENOUGH_MATERIAL");
    }
}
