/*
 * Holds the property sheet of the master data; until Init runs, Property is a newly constructed
 * one.
 */
namespace kvo.client;

/// <summary>The values that designers set.</summary>
public sealed class ExtraDefineManager : TableSingleton<ExtraDefineManager>
{
    public Property Property { get; private set; } = new();

    public override void Init() => Property = MasterData.Table<Property>(MasterDataTables.FILE_NAME_PROPERTY_SHEET);
}
