namespace kvo.database;

public sealed class cSkillRecipeTable : IdTable<cSkillRecipeData>
{
    /// <summary>One more than the steps that lead there; 1 without a recipe.</summary>
    public int GetMaxLevel(int id) => GetData(id) is { recipes.Length: > 0 } recipe ? recipe.recipes.Max(static set => set.level) + 1 : 1;

    public RecipeSet? GetData(int id, int level) => GetData(id)?.recipes.FirstOrDefault(set => set.level == level);
}
