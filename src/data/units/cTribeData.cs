namespace kvo.database;

/// <summary>A race of characters, who all share an ability.</summary>
public sealed class cTribeData : DataRow
{
    public string tribe = "";
    public int ability;
    public string awakedBonusText = "";
}
