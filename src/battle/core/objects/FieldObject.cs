namespace kvo.battle;

/// <summary>Whatever stands on the field and can be hit or aimed at.</summary>
/// <remarks>It is only what the rules know. Whoever shows it reads it in each frame and writes nothing back.</remarks>
public abstract partial class FieldObject(GameSystem battle)
{
    /// <summary>Places are told in field units, ranges in pixels.</summary>
    public const float PixelsPerUnit = 100f;

    Vector2 m_position;

    /// <summary>The battle to which it belongs.</summary>
    public GameSystem Battle => battle;

    /// <summary>What it is and on whose side, as flags.</summary>
    public abstract eBattleObjectType ObjectType { get; }

    /// <summary>How far its body hovers above its place.</summary>
    public Vector2 FloatingPosition { get; set; }

    public Vector2 GetPosition() => m_position;

    public void SetPosition(Vector2 position)
    {
        m_position = position;
        LateActSetPosition();
        RangeData.SetCenterPosition(position);
    }

    /// <summary>What belongs to it follows.</summary>
    protected virtual void LateActSetPosition() { }
}
