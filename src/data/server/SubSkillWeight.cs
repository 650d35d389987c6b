namespace kvo.database;

/// <summary>The weight of an ability among those that a quest can give.</summary>
public sealed class SubSkillWeight
{
    public string tableId = "";
    public int subSkillId;
    public int weight;
}
