namespace kvo.database;

public sealed class cSkillRecipeTable : IdTable<cSkillRecipeData>
{
    public RecipeSet? GetData(int id, int level) => GetData(id)?.recipes.FirstOrDefault(set => set.level == level);
}
