namespace kvo.database;

/// <summary>All lines of a unit.</summary>
public sealed class cEmoteData : DataRow
{
    public List<cEmoteDataType> data = [];
}
