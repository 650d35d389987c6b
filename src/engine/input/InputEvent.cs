namespace kvo.engine.input;

enum InputKind { Press, Move, Release, Cancel, Wheel, KeyDown, KeyUp, Text, Composition }

/// <summary>
/// <paramref name="Number"/> is the finger, or the place in a composition where <paramref name="Length"/> characters
/// are being converted. <paramref name="CameAt"/> is only known of events that have to wait.
/// </summary>
readonly record struct InputEvent(
    InputKind Kind, int Number = 0, Vector2 Position = default, Vector2 Steps = default, Key Key = Key.Other,
    string Text = "", int Length = 0, float? CameAt = null)
{
    public bool IsPointer => Kind is InputKind.Press or InputKind.Move or InputKind.Release or InputKind.Cancel;
}
