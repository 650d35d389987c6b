namespace kvo.database;

/// <summary>The stage's changes to the things of its layout.</summary>
public sealed class oMapObjectAddData : DataAsset
{
    int m_stageId;
    List<oMapObjectAddData1> m_additions = [];

    public int StageId => m_stageId;
    public IReadOnlyList<oMapObjectAddData1> Additions => m_additions;
}
