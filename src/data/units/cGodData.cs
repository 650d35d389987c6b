namespace kvo.database;

/// <summary>The god to whom a unit belongs.</summary>
public sealed class cGodData : DataRow
{
    public string god = "";
}
