/*
 * Finds ability rows by kind and number in separate tables, and leaves questions about levels to
 * the recipe table.
 */
namespace kvo.battle;

/// <summary>The rows of all abilities.</summary>
public sealed class AbilityTables(
    cAbilityDataTable normal, cAbilityDataTable pray, cAbilityDataTable extra, cAttachAbilityDataTable attachable,
    cSkillRecipeTable recipes)
{
    /// <summary>
    /// Number 0 stands for no ability and gives null before any table is asked. A type other than
    /// these three gives null as well.
    /// </summary>
    public cAbilityData? GetLoadData(eAbilityType type, int id) => id == 0 ? null : type switch
    {
        eAbilityType.Normal => normal.GetData(id),
        eAbilityType.Pray => pray.GetData(id),
        eAbilityType.Extra => extra.GetData(id),
        _ => null,
    };

    public cAttachAbilityData? GetAttachAbilityData(int id) => id == 0 ? null : attachable.GetData(id);

    /// <summary>One more than the recipe has steps; 1 without a recipe.</summary>
    public int GetMaxLevel(int recipeId) => recipes.GetMaxLevel(recipeId);

    public RecipeSet? GetRecipe(int recipeId, int level) => recipes.GetData(recipeId, level);
}
