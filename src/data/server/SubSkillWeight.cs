namespace kvo.database;

/// <summary>How often a quest gives an ability, beside the others of its table.</summary>
public sealed class SubSkillWeight
{
    public string tableId = "";
    public int subSkillId;
    public int weight;
}
