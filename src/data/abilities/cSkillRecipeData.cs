namespace kvo.database;

public sealed class cSkillRecipeData : DataRow
{
    public RecipeSet[] recipes = [];

    /// <summary>The highest level: one more than the last one that can be raised.</summary>
    public int MaxLevel => recipes.Length == 0 ? 1 : recipes.Max(set => set.level) + 1;
}
