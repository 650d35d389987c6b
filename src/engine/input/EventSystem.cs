namespace kvo.engine.input;

/// <summary>
/// Switches all pointer events on and off. If a game has event systems, handlers are only called while one of them is
/// enabled. Derive from it to add the rules of a game.
/// </summary>
public class EventSystem : Component
{
    /// <summary>The active event system; null while all are disabled.</summary>
    public static EventSystem? Current => PointerSystem.Current.Systems is [var first, ..] ? first : null;

    protected override void OnEnable()
    {
        PointerSystem.Current.Systems.Add(this);
        PointerSystem.Current.IsOn = true;
    }

    protected override void OnDisable()
    {
        var pointers = PointerSystem.Current;
        pointers.Systems.Remove(this);
        pointers.IsOn = pointers.Systems.Count > 0;
    }
}
