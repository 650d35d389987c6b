namespace kvo.battle;

/// <summary>Everything on the field that can be hit or attacked.</summary>
/// <remarks>It holds only what the rules need. Views read it in each frame and write nothing back.</remarks>
public abstract partial class FieldObject(GameSystem battle)
{
    /// <summary>Places are in field units, ranges in pixels.</summary>
    public const float PixelsPerUnit = 100f;

    Vector2 m_position;

    /// <summary>The battle to which it belongs.</summary>
    public GameSystem Battle => battle;

    /// <summary>Its kind and its side, as flags.</summary>
    public abstract eBattleObjectType ObjectType { get; }

    /// <summary>How far its body hovers above its place.</summary>
    public Vector2 FloatingPosition { get; set; }

    /// <summary>The place that a table gives in pixels from the middle of the map.</summary>
    public static Vector2 FromPixels(int x, int y) => new(x / PixelsPerUnit, y / PixelsPerUnit);

    public Vector2 GetPosition() => m_position;

    public void SetPosition(Vector2 position)
    {
        m_position = position;
        LateActSetPosition();
        RangeData.SetCenterPosition(position);
    }

    /// <summary>Called when the place has changed, to move everything that belongs to it.</summary>
    protected virtual void LateActSetPosition() { }
}
