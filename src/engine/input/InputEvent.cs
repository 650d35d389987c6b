namespace kvo.engine.input;

enum InputKind { Hover, Press, Move, Release, Cancel, Wheel, KeyDown, KeyUp, Text, Composition }

/// <summary><paramref name="Number"/> is the finger, or the caret of a composition.</summary>
readonly record struct InputEvent(
    InputKind Kind, int Number = 0, Vector2 Position = default, Vector2 Steps = default, Key Key = Key.Other,
    string Text = "")
{
    public bool IsPointer => Kind is InputKind.Press or InputKind.Move or InputKind.Release or InputKind.Cancel;
}
