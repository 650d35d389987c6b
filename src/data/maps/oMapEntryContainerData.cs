/*
 * Gathers a stage's waves, each of which carries its own id and a NextEntryId.
 */
namespace kvo.database;

/// <summary>The waves of a stage.</summary>
public sealed class oMapEntryContainerData : DataAsset
{
    int m_stageId;
    List<oMapEntryData> m_entries = [];

    public int StageId => m_stageId;
    public IReadOnlyList<oMapEntryData> Entries => m_entries;
}
