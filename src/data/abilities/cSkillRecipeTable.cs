namespace kvo.database;

public sealed class cSkillRecipeTable : IdTable<cSkillRecipeData>
{
    /// <summary>Finds the highest level; it is 1 without a recipe.</summary>
    public int GetMaxLevel(int id) => GetData(id)?.MaxLevel ?? 1;

    public RecipeSet? GetData(int id, int level) => GetData(id)?.recipes.FirstOrDefault(set => set.level == level);
}
