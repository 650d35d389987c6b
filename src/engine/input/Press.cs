namespace kvo.engine.input;

/// <summary>
/// A finger from press to release, with the objects that handle it. The order at the press is: enter, down, possible
/// drag. At the release: up, click, end of drag, exit.
/// </summary>
sealed class Press(PointerSystem system, int id)
{
    /// <summary>How far a finger has to move for a drag, in pixels of the drawn area.</summary>
    const float DragStart = 10f;

    SceneObject? m_entered;
    SceneObject? m_exits;
    SceneObject? m_ups;
    SceneObject? m_clicks;
    SceneObject? m_drags;
    bool m_isDown;
    bool m_isHandled;
    bool m_isCut;
    bool m_hasBegunDrag;

    public int Id => id;
    public PointerEvent Event { get; } = new(id);

    public void Begin(Vector2 position, bool isOn)
    {
        Event.Position = Event.PressPosition = position;
        Event.Delta = Vector2.Zero;
        Event.PressedAt = Clock.UnscaledNow;
        m_isDown = true;
        // A press that was interrupted before still waits for its end.
        if (!isOn) return;

        m_isHandled = true;
        m_isCut = m_hasBegunDrag = Event.IsDragging = false;
        var hit = system.HitAt(position);
        Event.Pressed = hit;
        system.DeselectUnless(hit);
        m_ups = EventRoute.Find<IPointerUp>(hit);
        m_clicks = EventRoute.Find<IPointerClick>(hit);
        m_drags = EventRoute.Find<IDrag>(hit);
        MoveOnto(hit);
        EventRoute.Send<IPointerDown>(EventRoute.Find<IPointerDown>(hit), Event,
            static (handler, pointer) => handler.OnPointerDown(pointer));
        EventRoute.Send<IPossibleDrag>(m_drags, Event, static (handler, pointer) => handler.OnPossibleDrag(pointer));
    }

    public void Move(Vector2 position)
    {
        Event.Delta = position - Event.Position;
        Event.Position = position;
        if (!m_isHandled || m_isCut || Event.Delta == Vector2.Zero) return;

        if (!Event.IsDragging && Vector2.Distance(position, Event.PressPosition) >= DragStart) BeginDrag();
        if (Event.IsDragging)
            EventRoute.Send<IDrag>(m_drags, Event, static (handler, pointer) => handler.OnDrag(pointer));
    }

    public void Release(bool isOn)
    {
        m_isDown = false;
        if (!m_isHandled) return;

        if (!isOn || m_isCut) m_isCut = true;
        else End(withClick: true);
    }

    public void Cancel(bool isOn)
    {
        m_isDown = false;
        if (!m_isHandled) return;

        if (isOn) End(withClick: false);
        else m_isCut = true;
    }

    /// <summary>Ends a press that was interrupted by disabling events, as soon as they are sent again.</summary>
    public void BeginFrame(bool isOn)
    {
        Event.Wheel = Vector2.Zero;
        if (!m_isHandled) return;

        if (!isOn) m_isCut = true;
        else if (m_isCut) End(withClick: false);
    }

    /// <summary>Checks again what lies under the finger, because objects may have moved.</summary>
    public void EndFrame(bool isOn)
    {
        if (m_isHandled && m_isDown && isOn && !m_isCut) MoveOnto(system.HitAt(Event.Position));
    }

    void BeginDrag()
    {
        if (m_drags == null) return;

        // Another object handles the press from now on, so it isn't a click any more.
        if (m_clicks != m_drags) m_clicks = null;
        if (m_ups != m_drags) SendUp();
        Event.IsDragging = m_hasBegunDrag = true;
        EventRoute.Send<IDragBegin>(m_drags, Event, static (handler, pointer) => handler.OnBeginDrag(pointer));
    }

    void End(bool withClick)
    {
        m_isHandled = false;
        SendUp();
        if (withClick && m_clicks != null && EventRoute.Find<IPointerClick>(system.HitAt(Event.Position)) == m_clicks)
            EventRoute.Send<IPointerClick>(m_clicks, Event,
                static (handler, pointer) => handler.OnPointerClick(pointer));
        Event.IsDragging = false;
        if (m_hasBegunDrag)
            EventRoute.Send<IDragEnd>(m_drags, Event, static (handler, pointer) => handler.OnEndDrag(pointer));
        MoveOnto(null);
    }

    void SendUp()
    {
        var target = m_ups;
        m_ups = null;
        EventRoute.Send<IPointerUp>(target, Event, static (handler, pointer) => handler.OnPointerUp(pointer));
    }

    /// <summary>Sends exit and enter if the object under the finger has changed.</summary>
    void MoveOnto(SceneObject? hit)
    {
        var exits = EventRoute.Find<IPointerExit>(hit);
        if (exits != m_exits)
        {
            var left = m_exits;
            m_exits = exits;
            EventRoute.Send<IPointerExit>(left, Event, static (handler, pointer) => handler.OnPointerExit(pointer));
        }
        var entered = EventRoute.Find<IPointerEnter>(hit);
        if (entered == m_entered) return;

        m_entered = entered;
        EventRoute.Send<IPointerEnter>(entered, Event, static (handler, pointer) => handler.OnPointerEnter(pointer));
    }
}
