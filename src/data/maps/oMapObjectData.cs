namespace kvo.database;

/// <summary>The things that stand on a layout.</summary>
public sealed class oMapObjectData : DataAsset
{
    int m_layoutId;
    List<oMapObjectData1> m_objects = [];

    public int LayoutId => m_layoutId;
    public IReadOnlyList<oMapObjectData1> Objects => m_objects;
}
