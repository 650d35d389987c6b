namespace kvo.database;

/// <summary>What a unit does when the player, or the automatic, fires its skill. Times are in frames.</summary>
public sealed class cSkillData : DataRow
{
    public string name = "";
    public string text = "";
    public int maxLevel = 1;

    // The skill's values at the lowest and the highest level.
    public int minCoolTime;
    public int maxCoolTime;
    public int minDurationTime; // below 1: until something stops it
    public int maxDurationTime;

    public List<cAbilityTalent> talentList = [];
    [NonSerialized] cAbilityTalent[]? m_talent;
    public bool isInvalidAutoSkill;
    public int recipeId;

    public cAbilityTalent[] talent => m_talent ??= [.. talentList];
}
