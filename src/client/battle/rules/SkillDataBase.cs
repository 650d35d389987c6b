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

    public cSkillData? GetSkillData(int id) => m_skillDataBase.GetData(id);
    public int GetMaxLevel(int recipeId) => m_skillRecipeDataBase.GetMaxLevel(recipeId);
}
