namespace kvo.database;

/// <summary>Ground and size of a layout.</summary>
public sealed class oMapLayoutData : DataAsset
{
    int m_layoutId;
    int m_groundId;
    MapCreateElement.MapSize m_mapSize = MapCreateElement.MapSize.Middle;

    public int LayoutId => m_layoutId;
    public int GroundId => m_groundId;
    public MapCreateElement.MapSize MapSize => m_mapSize;
}
