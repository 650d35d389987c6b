using ServerData;

namespace kvo.client.battle.rules;

/// <summary>The ability tables, and how many of each attachable ability the player has.</summary>
public sealed class AbilityDataBase : Singleton<AbilityDataBase>
{
    readonly Dictionary<eAbilityType, cAbilityDataTable> m_tables = [];
    readonly OrderedDictionary<int, int> m_owned = [];
    cAttachAbilityDataTable m_attachable = new();
    cSkillRecipeTable m_recipes = new();

    /// <summary>Also forgets the player: another one may have logged in.</summary>
    public void Init()
    {
        m_owned.Clear();
        m_tables[eAbilityType.Normal] = MasterData.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_DATA);
        m_tables[eAbilityType.Pray] = MasterData.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_PRAY_DATA);
        m_tables[eAbilityType.Extra] = MasterData.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_EXTRA_DATA);
        m_attachable = MasterData.Table<cAttachAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_ATTACH_DATA);
        m_recipes = MasterData.Table<cSkillRecipeTable>(MasterDataTables.FILE_NAME_ABILITY_RECIPE_DATA);
    }

    public void SetAbilityData(IEnumerable<PlayerSubSkill> list)
    {
        foreach (var ability in list)
        {
            if (ability.subSkillId > 0) m_owned[ability.subSkillId] = ability.count;
            else Log.Error($"\"{ability.resourceId}\" names no ability");
        }
    }

    /// <summary>Those that units carry don't count.</summary>
    public int GetPossessCount(int subSkillId) => m_owned.GetValueOrDefault(subSkillId);
    public int GetUseCount(int subSkillId) => AttachedIds.Count(id => id == subSkillId);

    /// <summary>Owned or carried, also those that have all been used up.</summary>
    public int[] GetPossessAttachAbilityIds() => [.. m_owned.Keys.Concat(AttachedIds).Where(static id => id != 0).Distinct()];

    public cAbilityData? GetLoadData(eAbilityType type, int id) => id == 0 ? null : m_tables.GetValueOrDefault(type)?.GetData(id);
    public cAttachAbilityData? GetAttachAbilityData(int id) => id == 0 ? null : m_attachable.GetData(id);

    /// <summary>One more than the recipe has steps; 1 without a recipe.</summary>
    public int GetMaxLevel(int recipeId) => m_recipes.GetMaxLevel(recipeId);

    public RecipeSet? GetRecipe(int recipeId, int level) => m_recipes.GetData(recipeId, level);

    static IEnumerable<int> AttachedIds => UserData.Instance.GetAllPossUnitData().SelectMany(static unit => unit.AttachAbilityIds);
}
