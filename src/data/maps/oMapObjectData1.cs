namespace kvo.database;

/// <summary>A tree, a house, a lantern.</summary>
public sealed class oMapObjectData1
{
    int m_deployId;
    int m_objId;
    Vector2 m_footPos;
    Vector2 m_drawPos;
    Vector2 m_scale = Vector2.One;
    Vector3 m_rotate; // degrees
    int m_order;
    int m_objType = 1; // 2: a template; else a picture

    public int DeployId => m_deployId;
    public int ObjId => m_objId;
    public Vector2 FootPos => m_footPos;
    public Vector2 DrawPos => m_drawPos;
    public Vector2 Scale => m_scale;
    public Vector3 Rotate => m_rotate;
    public int Order => m_order;
    public int ObjType => m_objType;
}
