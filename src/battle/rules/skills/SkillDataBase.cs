namespace kvo.battle;

/// <summary>The rows of all skills.</summary>
public sealed class SkillDataBase(cSkillDataTable skills, cSkillRecipeTable recipes)
{
    /// <summary>The row of a skill; null for 0, which stands for no skill.</summary>
    public cSkillData? GetSkillData(int id)
    {
        if (id == 0) return null;

        var row = skills.GetData(id);
        if (row == null) Log.Error($"missing skillData {id}");
        return row;
    }

    public RecipeSet? GetRecipe(int recipeId, int level) => recipes.GetData(recipeId, level);
    public int GetMaxLevel(int recipeId) => recipes.GetMaxLevel(recipeId);

    public Skill? CreateSkill(int id, PlayerData playerData) =>
        GetSkillData(id) is { } row ? new Skill(row, playerData) : null;
    public SpecialSkill? CreateSpecialSkill(int id, PlayerData playerData) =>
        GetSkillData(id) is { } row ? new SpecialSkill(row, playerData) : null;
}
