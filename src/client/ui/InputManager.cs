/*
 * Declares a registry of input listeners: a callback takes a string, returns a bool and belongs to
 * one kind, and removal names the same pair.
 */
namespace kvo.client.ui;

/// <summary>Brings touches and the back key to whoever listens.</summary>
public sealed class InputManager : SceneSingleton<InputManager>
{
    public enum Func { None = 0, Up = 1, Down = 2, Pushing = 3, Enter = 4, Exit = 5, Click = 6, LongClick = 7, Back = 8 }

    public void AddCall(Func func, Func<string, bool> addCall) => throw new NotImplementedException();
    public void RemoveCall(Func func, Func<string, bool> addCall) => throw new NotImplementedException();
}
