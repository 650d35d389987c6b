namespace kvo.database;

/// <summary>What a stage changes about the things of its layout.</summary>
public sealed class oMapObjectAddData : DataAsset
{
    int m_stageId;
    List<oMapObjectAddData1> m_additions = [];

    public int StageId => m_stageId;
    public IReadOnlyList<oMapObjectAddData1> Additions => m_additions;
}
