namespace kvo.database;

/// <summary>All that a unit says.</summary>
public sealed class cEmoteData : DataRow
{
    public List<cEmoteDataType> data = [];
}
