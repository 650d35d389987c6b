namespace kvo.database;

/// <summary>Where a unit comes from.</summary>
public sealed class cCountryData : DataRow
{
    public string country = "";
}
