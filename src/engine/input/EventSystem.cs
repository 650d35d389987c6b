namespace kvo.engine.input;

/// <summary>
/// The switch of all pointer events: once there has been an event system, handlers only hear something while one is
/// effective. Derive to add rules of a game.
/// </summary>
public class EventSystem : Component
{
    /// <summary>The event system in charge, or none while all are switched off.</summary>
    public static EventSystem? Current
    {
        get => PointerSystem.Current.Systems is [var first, ..] ? first : null;
        set
        {
            var systems = PointerSystem.Current.Systems;
            if (value != null && systems.Remove(value)) systems.Insert(0, value);
        }
    }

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
