namespace kvo.database;

/// <summary>How a unit's pictures are placed in their frames.</summary>
public sealed class Offset
{
    public Vector2Data cutin = new();
    public Vector2Data gacha = new();
    public Vector2Data stand = new();
    public Vector2Data standFull = new();
}
