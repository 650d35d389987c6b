namespace kvo.database;

/// <summary>What a stage changes about the circles of its layout.</summary>
public sealed class oMapPointAddData : DataAsset
{
    int m_stageId;
    List<oMapPointAddData1> m_additions = [];

    public int StageId => m_stageId;
    public IReadOnlyList<oMapPointAddData1> Additions => m_additions;
}
