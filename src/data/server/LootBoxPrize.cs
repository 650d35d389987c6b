namespace kvo.database;

/// <summary>A possible content of a box, with its weight among the others.</summary>
public sealed class LootBoxPrize
{
    public string name = ""; // of the box
    public int weight;
    public cRewardTable reward = new();
}
