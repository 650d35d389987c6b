namespace kvo.database;

/// <summary>The home of a unit.</summary>
public sealed class cCountryData : DataRow
{
    public string country = "";
}
