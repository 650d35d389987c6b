namespace kvo.database;

/// <summary>Where a character wears one kind of marker.</summary>
public sealed class cCharacterUIOffsetData : DataRow
{
    public cCharacterUIOffsetDataTable.Type type = cCharacterUIOffsetDataTable.Type.None;
    public cCharacterUIOffsetBaseData baseData = new();
}
