namespace kvo.engine.input;

/// <summary>
/// The pointer of an event. There is one object for each finger, which all events of a press share, so handlers can
/// keep it and read it later. Positions are in pixels of the drawn area, y up.
/// </summary>
public sealed class PointerEvent(int id)
{
    /// <summary>The finger's number, which is 0 for the first finger and the mouse.</summary>
    public int Id => id;

    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the event before.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The steps of the wheel, up and to the right positive.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>
    /// Whether a drag is running. Setting it to false stops the drag; the next movement begins a new one. The end of
    /// the drag is still reported with the release.
    /// </summary>
    public bool IsDragging { get; set; }

    /// <summary>Seconds since the press, also while the game stands still.</summary>
    public float HeldSeconds => Clock.UnscaledNow - PressedAt;

    internal float PressedAt { get; set; }
}
