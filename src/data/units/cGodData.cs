namespace kvo.database;

/// <summary>Whose blessing a unit has.</summary>
public sealed class cGodData : DataRow
{
    public string god = "";
}
