namespace kvo.engine.input;

/// <summary>
/// Turns mouse and fingers into touches and into events for the components of scene objects.
/// </summary>
public sealed class PointerSystem
{
    readonly List<Touch> m_touches = [];
    readonly List<ITouchArea> m_areas = [];

    public static PointerSystem Current => GameHost.Running.Pointers;

    /// <summary>Where the window, tests and drivers write.</summary>
    public InputQueue Queue { get; } = new();

    /// <summary>Switched off, no component hears of a press or release; touches go on.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>Off, only the first touch exists.</summary>
    public bool IsMultiTouch { get; set; } = true;

    /// <summary>The same all frame long; a released one is there for one more frame.</summary>
    public IReadOnlyList<Touch> Touches => m_touches;

    /// <summary>Where the mouse or the first finger is or was last.</summary>
    public Vector2 Position { get; private set; }

    public void AddArea(ITouchArea area) => m_areas.Add(area);
    public void RemoveArea(ITouchArea area) => m_areas.Remove(area);

    /// <summary>What a press at this point would hit, handlers or not.</summary>
    public SceneObject? HitAt(Vector2 position) => null;

    internal List<EventSystem> Systems { get; } = [];

    internal void Run() { }
}
