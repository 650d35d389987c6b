namespace kvo.database;

/// <summary>What a class change costs.</summary>
public sealed class ClassChangeCost
{
    public int rarity;
    public int times; // the rank that is reached
    public int cost_num;
    public string cost_resource = "";
}
