namespace kvo.database;

/// <summary>A people. All of it share an ability.</summary>
public sealed class cTribeData : DataRow
{
    public string tribe = "";
    public int ability;
    public string awakedBonusText = "";
}
