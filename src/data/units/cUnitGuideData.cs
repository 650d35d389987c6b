namespace kvo.database;

/// <summary>An entry of the list of all units.</summary>
public sealed class cUnitGuideData : DataRow
{
    public int rarity;
    public int resource;
    public CardType type;
}
