/*
 * Gives access to the skill table and the skill recipes, and builds a unit's skills from their
 * rows. Init has to run before the lookups, as both tables are only empty-constructed objects
 * until then. Both Create methods go through GetSkillData, so they share its handling of missing
 * ids.
 */
namespace kvo.client.battle.rules;

public sealed class SkillDataBase : Singleton<SkillDataBase>
{
    cSkillDataTable m_skillDataBase = new();
    cSkillRecipeTable m_skillRecipeDataBase = new();

    public void Init()
    {
        m_skillDataBase = MasterData.Table<cSkillDataTable>(MasterDataTables.FILE_NAME_SKILL_DATA);
        m_skillRecipeDataBase = MasterData.Table<cSkillRecipeTable>(MasterDataTables.FILE_NAME_SKILL_RECIPE_DATA);
    }

    /// <summary>Nothing for 0, which stands for no skill.</summary>
    public cSkillData? GetSkillData(int id)
    {
        if (id == 0) return null;

        var row = m_skillDataBase.GetData(id);
        if (row == null) Log.Error($"missing skillData {id}");
        return row;
    }

    public RecipeSet? GetRecipe(int recipeId, int level) => m_skillRecipeDataBase.GetData(recipeId, level);
    public int GetMaxLevel(int recipeId) => m_skillRecipeDataBase.GetMaxLevel(recipeId);

    /// <summary>
    /// Id 0 gives null silently, an unknown id gives null and a log entry.
    /// </summary>
    public Skill? CreateSkill(int id, PlayerData playerData) => GetSkillData(id) is { } row ? new Skill(row, playerData) : null;
    public SpecialSkill? CreateSpecialSkill(int id, PlayerData playerData) => GetSkillData(id) is { } row ? new SpecialSkill(row, playerData) : null;
}
