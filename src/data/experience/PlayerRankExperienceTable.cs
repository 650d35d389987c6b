namespace kvo.database;

/// <summary>The experience that each rank of the player takes.</summary>
public sealed class PlayerRankExperienceTable : DataAsset
{
    ExpTable table = new();

    public ExpTable Table => table;
}
