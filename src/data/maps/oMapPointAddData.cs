namespace kvo.database;

/// <summary>The stage's changes to the circles of its layout.</summary>
public sealed class oMapPointAddData : DataAsset
{
    int m_stageId;
    List<oMapPointAddData1> m_additions = [];

    public int StageId => m_stageId;
    public IReadOnlyList<oMapPointAddData1> Additions => m_additions;
}
