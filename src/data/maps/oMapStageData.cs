namespace kvo.database;

/// <summary>The first file of a map, which names the layout of a stage.</summary>
public sealed class oMapStageData : DataAsset
{
    int m_stageId;
    int m_layoutId;

    public int StageId => m_stageId;
    public int LayoutId => m_layoutId;
}
