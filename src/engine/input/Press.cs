using kvo.engine.ui;

namespace kvo.engine.input;

/// <summary>
/// A finger from press to release, with the objects that handle it. The order at the press is: enter, down, possible
/// drag. At the release: up, click, end of drag, exit.
/// </summary>
sealed class Press(PointerSystem system, int id)
{
    /// <summary>
    /// How far a finger has to move for a drag, in pixels of the drawn area. On a large screen a quick mouse slips
    /// further while it clicks.
    /// </summary>
    static float DragStart => 10f * Math.Max(1f, Screen.Scale);

    // The objects that get each kind of event; null if none under the finger wants it.
    SceneObject? m_enterTarget;
    SceneObject? m_exitTarget;
    SceneObject? m_upTarget;
    SceneObject? m_clickTarget;
    SceneObject? m_dragTarget;

    bool m_isDown;
    bool m_isHandled;
    bool m_isInterrupted;
    bool m_hasBegunDrag;

    public int Id => id;
    public PointerEvent Event { get; } = new(id);

    public void Begin(Vector2 position)
    {
        Event.Position = Event.PressPosition = position;
        Event.Delta = Vector2.Zero;
        Event.PressedAt = Clock.UnscaledNow;
        m_isDown = true;
        // A press that was interrupted before still waits for its end.
        if (!system.IsOn) return;

        m_isHandled = true;
        m_isInterrupted = m_hasBegunDrag = Event.IsDragging = false;
        var hit = system.HitAt(position);
        system.DeselectUnless(hit);
        m_upTarget = EventRoute.Find<IPointerUp>(hit);
        m_clickTarget = EventRoute.Find<IPointerClick>(hit);
        m_dragTarget = EventRoute.Find<IDrag>(hit);
        MoveOnto(hit);
        EventRoute.Send<IPointerDown>(EventRoute.Find<IPointerDown>(hit), Event,
            static (handler, pointer) => handler.OnPointerDown(pointer));
        EventRoute.Send<IPossibleDrag>(m_dragTarget, Event,
            static (handler, pointer) => handler.OnPossibleDrag(pointer));
    }

    public void Move(Vector2 position)
    {
        Event.Delta = position - Event.Position;
        Event.Position = position;
        if (!m_isHandled || m_isInterrupted || Event.Delta == Vector2.Zero) return;

        if (!Event.IsDragging && Vector2.Distance(position, Event.PressPosition) >= DragStart) BeginDrag();
        if (Event.IsDragging)
            EventRoute.Send<IDrag>(m_dragTarget, Event, static (handler, pointer) => handler.OnDrag(pointer));
    }

    /// <summary>Ends the press. While no events are sent, it is interrupted and waits for them.</summary>
    /// <param name="withClick">False when the system has taken the finger away.</param>
    public void Release(bool withClick)
    {
        m_isDown = false;
        m_isInterrupted |= !withClick || !system.IsOn;
        if (m_isHandled && system.IsOn) End();
    }

    /// <summary>Ends a press that was interrupted by disabling events, as soon as they are sent again.</summary>
    public void BeginFrame()
    {
        Event.Wheel = Vector2.Zero;
        m_isInterrupted |= !system.IsOn;
        if (m_isHandled && m_isInterrupted && system.IsOn) End();
    }

    /// <summary>Checks again what lies under the finger, because objects may have moved.</summary>
    public void EndFrame()
    {
        if (m_isHandled && m_isDown && system.IsOn && !m_isInterrupted) MoveOnto(system.HitAt(Event.Position));
    }

    void BeginDrag()
    {
        if (m_dragTarget == null) return;

        // Another object handles the press from now on, so it isn't a click any more.
        if (m_clickTarget != m_dragTarget) m_clickTarget = null;
        if (m_upTarget != m_dragTarget) SendUp();
        Event.IsDragging = m_hasBegunDrag = true;
        EventRoute.Send<IDragBegin>(m_dragTarget, Event, static (handler, pointer) => handler.OnBeginDrag(pointer));
    }

    void End()
    {
        m_isHandled = false;
        SendUp();
        if (!m_isInterrupted && m_clickTarget != null
            && EventRoute.Find<IPointerClick>(system.HitAt(Event.Position)) == m_clickTarget
            && IsMeant(m_clickTarget))
            EventRoute.Send<IPointerClick>(m_clickTarget, Event,
                static (handler, pointer) => handler.OnPointerClick(pointer));
        Event.IsDragging = false;
        if (m_hasBegunDrag)
            EventRoute.Send<IDragEnd>(m_dragTarget, Event, static (handler, pointer) => handler.OnEndDrag(pointer));
        MoveOnto(null);
    }

    /// <summary>
    /// Whether the player can have meant this. Only controls are asked: elsewhere two clicks may mean more than one.
    /// </summary>
    bool IsMeant(SceneObject target) => target.Get<Control>() is not { } control
        || system.LastClick.Accepts(target, Event.Position)
            && !(control is Toggle or Button { TakesDoubleAsOne: true } && system.LastClick.IsDouble);

    void SendUp()
    {
        var target = m_upTarget;
        m_upTarget = null;
        EventRoute.Send<IPointerUp>(target, Event, static (handler, pointer) => handler.OnPointerUp(pointer));
    }

    /// <summary>Sends exit and enter if the object under the finger has changed.</summary>
    void MoveOnto(SceneObject? hit)
    {
        var exits = EventRoute.Find<IPointerExit>(hit);
        if (exits != m_exitTarget)
        {
            var left = m_exitTarget;
            m_exitTarget = exits;
            EventRoute.Send<IPointerExit>(left, Event, static (handler, pointer) => handler.OnPointerExit(pointer));
        }
        var entered = EventRoute.Find<IPointerEnter>(hit);
        if (entered == m_enterTarget) return;

        m_enterTarget = entered;
        EventRoute.Send<IPointerEnter>(entered, Event, static (handler, pointer) => handler.OnPointerEnter(pointer));
    }
}
