using kvo.engine.ui;

namespace kvo.engine.input;

/// <summary>
/// Turns mouse and fingers into touches, and those into events for the components of scene objects.
/// <c>PointerSystem.Hits.cs</c> finds what lies under a point, <see cref="Press"/> knows the order of events.
/// </summary>
public sealed partial class PointerSystem
{
    /// <summary>
    /// How many presses wait at most while events are paused. With more, a button would go on being pressed after a
    /// very quick finger has stopped.
    /// </summary>
    const int MostWaitingPresses = 2;

    readonly List<InputEvent> m_events = [];
    readonly List<InputEvent> m_waiting = [];
    readonly List<Touch> m_touches = [];
    readonly List<Press> m_presses = [];
    Control? m_selected;
    float m_waited;

    public static PointerSystem Current => GameHost.Running.Pointers;

    /// <summary>The queue into which the window, tests and drivers write.</summary>
    public InputQueue Queue { get; } = new();

    /// <summary>
    /// Whether events are sent. While they aren't, no component is told of a press or release, but touches are still
    /// counted. A press that was interrupted this way ends without a click when events are sent again.
    /// </summary>
    public bool IsOn { get; set; } = true;

    /// <summary>
    /// Whether a press that comes while no events are sent waits for them, so that short pauses lose no click.
    /// </summary>
    public bool KeepsPresses { get; set; }

    /// <summary>Whether several fingers count; otherwise only the first touch exists.</summary>
    public bool IsMultiTouch { get; set; } = true;

    /// <summary>
    /// The touches of this frame. They stay the same during the whole frame; a released touch is there for one more
    /// frame.
    /// </summary>
    public IReadOnlyList<Touch> Touches => m_touches;

    /// <summary>Whether some finger or the mouse button is down.</summary>
    public bool IsAnyDown => m_touches.Exists(static touch => touch.IsDown);

    /// <summary>The place where the mouse or the first finger is, or was last.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>
    /// The present time, without what the newest press has waited for a long frame or a pause to end. Whatever tells
    /// double clicks from others asks for it, because both may take as long as a double click on a slow machine.
    /// </summary>
    public float ClickTime => Clock.UnscaledNow - m_waited;

    public LastClick LastClick => field ??= new(this);

    /// <summary>The turns of the wheel in this frame that no component took.</summary>
    public Vector2 FreeWheel { get; private set; }

    internal List<EventSystem> Systems { get; } = [];

    /// <summary>How long the input of this frame may have waited for it, which is nothing in a usual one.</summary>
    static float Delay => Clock.UnscaledFrameTime - Clock.StepLength;

    internal void Run(Keyboard keyboard)
    {
        BeginFrame();
        keyboard.BeginFrame();
        Queue.TakeAll(m_events);
        for (int i = 0; i < m_events.Count; i++)
        {
            var input = m_events[i];
            if (input.IsPointer) HandlePointer(input);
            else if (input.Kind == InputKind.Wheel) TurnWheel(input);
            else keyboard.Handle(input);
        }
        m_events.Clear();
        m_events.AddRange(m_waiting);
        m_waiting.Clear();
        for (int i = 0; i < m_presses.Count; i++) m_presses[i].EndFrame();
    }

    /// <summary>Remembers the control that was used last, or null. A press elsewhere ends that too.</summary>
    internal void Select(Control? control)
    {
        if (m_selected == control) return;

        var before = m_selected;
        m_selected = control;
        if (Life.IsAlive(before)) before.SetSelected(false);
        if (m_selected == control) control?.SetSelected(true);
    }

    internal void DeselectUnless(SceneObject? pressed)
    {
        if (m_selected == null) return;

        for (var at = pressed; at != null; at = at.Parent)
            if (at == m_selected.Object) return;
        Select(null);
    }

    void BeginFrame()
    {
        FreeWheel = Vector2.Zero;
        // A control remembers its page, and a page its pictures and music.
        if (!Life.IsAlive(m_selected)) m_selected = null;
        m_touches.RemoveAll(static touch => !touch.IsDown);
        if (m_touches.Count == 0) m_waited = Delay;
        for (int i = 0; i < m_touches.Count; i++) m_touches[i] = m_touches[i] with { Phase = TouchPhase.Stationary };
        if (!IsMultiTouch)
            for (int i = m_touches.Count - 1; i > 0; i--)
            {
                PressOf(m_touches[i].Id).Release(withClick: false);
                m_touches.RemoveAt(i);
            }
        foreach (var press in m_presses) press.BeginFrame();
    }

    /// <summary>
    /// Handles one press or release of a finger in each frame. The following ones wait for the next frame, so that
    /// nobody misses a quick tap.
    /// </summary>
    void HandlePointer(in InputEvent input)
    {
        int id = input.Number;
        int place = TouchIndex(id);
        bool isEarly = input.Kind == InputKind.Press && !IsOn && KeepsPresses;
        if (isEarly && m_waiting.Count(static waiting => waiting.Kind == InputKind.Press) == MostWaitingPresses) return;

        if (isEarly || IsWaiting(id)
            || place >= 0 && m_touches[place].Phase is TouchPhase.Began or TouchPhase.Ended or TouchPhase.Canceled)
        {
            m_waiting.Add(input with { CameAt = input.CameAt ?? Clock.UnscaledNow - Delay });
            return;
        }
        if (id == 0 && input.Kind != InputKind.Cancel) Position = input.Position;
        if (input.Kind == InputKind.Press)
        {
            if (place >= 0 || !IsMultiTouch && m_touches.Count > 0) return;

            m_waited = input.CameAt is { } time ? Clock.UnscaledNow - time : Delay;
            LastClick.NoticePress();
            m_touches.Add(new Touch(id, input.Position, TouchPhase.Began));
            PressOf(id).Begin(input.Position);
        }
        else if (place >= 0) Change(place, input);
    }

    void Change(int place, in InputEvent input)
    {
        var touch = m_touches[place];
        var press = PressOf(touch.Id);
        switch (input.Kind)
        {
            case InputKind.Move:
                if (touch.Position == input.Position) return;

                m_touches[place] = touch with { Position = input.Position, Phase = TouchPhase.Moved };
                press.Move(input.Position);
                break;
            case InputKind.Release:
                m_touches[place] = touch with { Position = input.Position, Phase = TouchPhase.Ended };
                press.Move(input.Position);
                press.Release(withClick: true);
                break;
            case InputKind.Cancel:
                m_touches[place] = touch with { Phase = TouchPhase.Canceled };
                press.Release(withClick: false);
                break;
        }
    }

    int TouchIndex(int id)
    {
        for (int i = 0; i < m_touches.Count; i++)
            if (m_touches[i].Id == id) return i;
        return -1;
    }

    bool IsWaiting(int id)
    {
        foreach (var waiting in m_waiting)
            if (waiting.Number == id) return true;
        return false;
    }

    Press PressOf(int id)
    {
        foreach (var press in m_presses)
            if (press.Id == id) return press;
        var added = new Press(this, id);
        m_presses.Add(added);
        return added;
    }

    void TurnWheel(in InputEvent input)
    {
        if (!IsOn) return;

        var pointer = PressOf(0).Event;
        pointer.Position = input.Position;
        pointer.Wheel = input.Steps;
        if (EventRoute.Find<IWheel>(HitAt(input.Position)) is { } target)
            EventRoute.Send<IWheel>(target, pointer, static (handler, pointer) => handler.OnWheel(pointer));
        else FreeWheel += input.Steps;
    }
}
