namespace kvo.database;

/// <summary>The place of one kind of marker on a character.</summary>
public sealed class cCharacterUIOffsetData : DataRow
{
    public cCharacterUIOffsetDataTable.Type type = cCharacterUIOffsetDataTable.Type.None;
    public cCharacterUIOffsetBaseData baseData = new();
}
