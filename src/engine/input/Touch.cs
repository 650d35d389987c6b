namespace kvo.engine.input;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>
/// A finger on the screen, or the left mouse button as finger 0. It stays the same for a whole frame.
/// <paramref name="Position"/> counts pixels of the drawn area from its lower left corner.
/// </summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase)
{
    public bool IsDown => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary;
}
