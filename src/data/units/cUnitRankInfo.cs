namespace kvo.database;

/// <summary>What a class change unlocks.</summary>
public sealed class cUnitRankInfo
{
    public int rank;
    public int addMaxLevel; // on top of the rarity's
    public List<int> eventIndices = [];
    public List<int> formIndices = [];
}
