namespace kvo.database;

/// <summary>A point of a road.</summary>
public sealed class oMapPointData1
{
    Vector2 m_pos;
    string m_tag = "";
    int m_warp; // 1 or more: comes out at the next point
    int m_wait; // frames
    int m_speed_scale; // above 0: from here on

    public Vector2 Pos => m_pos;
    public string Tag => m_tag;
    public int Warp => m_warp;
    public int Wait => m_wait;
    public int SpeedScale => m_speed_scale;
}
