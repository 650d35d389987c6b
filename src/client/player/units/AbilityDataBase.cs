using ServerData;

namespace kvo.client.player;

/// <summary>The abilities that the player's units can carry, and the rows of all abilities.</summary>
public sealed class AbilityDataBase : TableSingleton<AbilityDataBase>
{
    readonly OrderedDictionary<int, int> m_owned = [];

    static AbilityTables Rows => GameDataFactory.Instance.Tables.Abilities;

    /// <summary>Clears the player's abilities, because another player may have logged in.</summary>
    public override void Init() => m_owned.Clear();

    public void SetAbilityData(IEnumerable<PlayerSubSkill> list)
    {
        foreach (var ability in list)
        {
            if (ability.subSkillId > 0) m_owned[ability.subSkillId] = ability.count;
            else Log.Error($"\"{ability.resourceId}\" names no ability");
        }
    }

    /// <summary>How many of an ability are free. Those that units carry don't count.</summary>
    public int GetPossessCount(int subSkillId) => m_owned.GetValueOrDefault(subSkillId);
    public int GetUseCount(int subSkillId) => AttachedIds.Count(id => id == subSkillId);

    /// <summary>The ids of all abilities that the player has ever had or that a unit carries.</summary>
    public int[] GetPossessAttachAbilityIds() =>
        [.. m_owned.Keys.Concat(AttachedIds).Where(static id => id != 0).Distinct()];

    public cAbilityData? GetLoadData(eAbilityType type, int id) => Rows.GetLoadData(type, id);
    public cAttachAbilityData? GetAttachAbilityData(int id) => Rows.GetAttachAbilityData(id);

    /// <summary>The highest level: one more than the recipe has steps, and 1 without a recipe.</summary>
    public int GetMaxLevel(int recipeId) => Rows.GetMaxLevel(recipeId);

    public RecipeSet? GetRecipe(int recipeId, int level) => Rows.GetRecipe(recipeId, level);

    static IEnumerable<int> AttachedIds =>
        UserData.Instance.GetAllPossUnitData().SelectMany(static unit => unit.AttachAbilityIds);
}
