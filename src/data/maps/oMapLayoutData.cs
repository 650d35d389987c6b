namespace kvo.database;

/// <summary>Ground and size of a layout.</summary>
public sealed class oMapLayoutData : DataAsset
{
    int m_layoutId;
    int m_groundId;
    MapCreateElement.MapSize m_mapSize = MapCreateElement.MapSize.Middle;

    // The size of the ground picture in pixels. All places of a map count from its middle, even while the picture
    // isn't loaded.
    int m_width;
    int m_height;

    public int LayoutId => m_layoutId;
    public int GroundId => m_groundId;
    public MapCreateElement.MapSize MapSize => m_mapSize;
    public int Width => m_width;
    public int Height => m_height;
}
