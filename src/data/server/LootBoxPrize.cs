namespace kvo.database;

/// <summary>Something that may lie in a box, and how often it does beside the others.</summary>
public sealed class LootBoxPrize
{
    public string name = ""; // of the box
    public int weight;
    public cRewardTable reward = new();
}
