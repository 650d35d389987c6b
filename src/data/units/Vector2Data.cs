namespace kvo.database;

/// <summary>Place and size of a picture.</summary>
public sealed class Vector2Data
{
    public Vector2 pos;
    public Vector2 scale = Vector2.One;
}
