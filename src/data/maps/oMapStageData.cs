namespace kvo.database;

/// <summary>The beginning of a map's files: which layout a stage has.</summary>
public sealed class oMapStageData : DataAsset
{
    int m_stageId;
    int m_layoutId;

    public int StageId => m_stageId;
    public int LayoutId => m_layoutId;
}
