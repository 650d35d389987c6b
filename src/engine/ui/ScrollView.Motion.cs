namespace kvo.engine.ui;

public partial class ScrollView
{
    /// <summary>The part of the speed that is left after a second.</summary>
    const float Glide = 0.135f;

    /// <summary>How many seconds a content that was pulled too far takes to come back, for the largest part.</summary>
    const float SpringSeconds = 0.1f;

    /// <summary>
    /// The smallest length of the scroll bar in canvas units, so that it stays visible for long lists.
    /// </summary>
    const float LeastThumb = 32f;

    /// <summary>How many seconds it takes to scroll most of the way after a step of the wheel.</summary>
    const float WheelSeconds = 0.07f;

    /// <summary>The height over which the content fades where more of it is hidden.</summary>
    const float FadeHeight = 20f;

    bool m_isDragging;

    /// <summary>The rest of the way that the wheel has asked for.</summary>
    Vector2 m_wheelWay;
    Vector2 m_dragStart;
    Vector2 m_contentStart;
    Vector2 m_lastPosition;
    (Vector2 Position, Vector2 Size, Vector2 View) m_known;

    (Vector2 Position, Vector2 Size, Vector2 View) Measures =>
        (m_content.AnchoredPosition, m_content.Size, Viewport.Size);

    /// <summary>
    /// The content in the viewport's units. If it is smaller than the view, it counts as equally large and keeps the
    /// place of its pivot.
    /// </summary>
    Rect ContentRect
    {
        get
        {
            var scale = new Vector2(m_content.LocalScale.X, m_content.LocalScale.Y);
            var rect = m_content.Rect;
            var position = new Vector2(m_content.LocalPosition.X, m_content.LocalPosition.Y);
            var size = rect.Size * scale;
            var missing = Vector2.Max(Vector2.Zero, Viewport.Size - size);
            var corner = position + rect.Min * scale - missing * m_content.Pivot;
            return Rect.FromCorners(corner, corner + size + missing);
        }
    }

    /// <summary>How much of the content doesn't fit into the view.</summary>
    Vector2 Hidden
    {
        get
        {
            var hidden = ContentRect.Size - Viewport.Size;
            // Less than a hundredth of a unit is caused by rounding.
            return new Vector2(hidden.X > 0.01f ? hidden.X : 0f, hidden.Y > 0.01f ? hidden.Y : 0f);
        }
    }

    /// <summary>
    /// How much of the hidden length was scrolled. At an end it is exactly 0 or 1: there pages hide their arrows.
    /// </summary>
    static float PartOf(float hidden, float scrolled) =>
        // Less than a hundredth of a unit is caused by rounding.
        Math.Abs(scrolled) < 0.01f ? 0f : Math.Abs(hidden - scrolled) < 0.01f ? 1f : scrolled / hidden;

    /// <summary>The way back to the content's ends after a movement.</summary>
    Vector2 OverrunAfter(Vector2 move)
    {
        var view = Viewport.Rect;
        var content = ContentRect;
        return new Vector2(
            Overrun(content.X + move.X, content.Right + move.X, view.X, view.Right),
            // The top is checked first, because a short list stands at its upper end.
            -Overrun(-content.Top - move.Y, -content.Y - move.Y, -view.Top, -view.Y));
    }

    static float Overrun(float min, float max, float viewMin, float viewMax) =>
        min > viewMin ? viewMin - min : max < viewMax ? viewMax - max : 0f;

    void MoveContent(Vector2 move)
    {
        if (!m_horizontal) move.X = 0f;
        if (!m_vertical) move.Y = 0f;
        if (move != Vector2.Zero) m_content.AnchoredPosition += move;
    }

    /// <summary>
    /// Moves the content to another place, where it stays. After a flick it would run on from there, so that a list
    /// that was sent back to its start wouldn't show its first entries.
    /// </summary>
    void SendContent(Vector2 move)
    {
        var from = m_content.AnchoredPosition;
        MoveContent(move);
        // Less than a hundredth of a unit is caused by rounding.
        if (Vector2.Distance(from, m_content.AnchoredPosition) > 0.01f) StopMovement();
    }

    /// <summary>
    /// Reduces a movement beyond the ends: the content follows the finger less and less, or not at all.
    /// </summary>
    Vector2 Resist(Vector2 move)
    {
        var back = OverrunAfter(move);
        if (!m_elastic) return move + back;

        var view = Viewport.Size;
        return move + back - new Vector2(Stretch(back.X, view.X), Stretch(back.Y, view.Y));
    }

    static float Stretch(float overrun, float view)
    {
        if (overrun == 0f || view <= 0f) return 0f;

        float pull = Math.Abs(overrun) * 0.55f / view;
        return MathF.CopySign(view * pull / (pull + 1f), overrun);
    }

    void GlideWithWheel(float seconds)
    {
        if (m_wheelWay == Vector2.Zero) return;

        var move = m_wheelWay.LengthSquared() < 1f
            ? m_wheelWay : m_wheelWay * (1f - MathF.Exp(-seconds / WheelSeconds));
        m_wheelWay -= move;
        // The list may have become shorter meanwhile.
        MoveContent(move + OverrunAfter(move));
    }

    void Run(float seconds)
    {
        GlideWithWheel(seconds);
        var position = m_content.AnchoredPosition;
        if (m_isDragging)
        {
            // The speed is the mean of the last frames, so that one slow frame before the release doesn't stop a flick.
            if (m_inertia && seconds > 0f)
                Velocity = Vector2.Lerp(Velocity, (position - m_lastPosition) / seconds, Math.Min(1f, seconds * 10f));
        }
        else
        {
            var back = OverrunAfter(Vector2.Zero);
            if (back != Vector2.Zero || Velocity != Vector2.Zero)
            {
                var (x, speedX) = Step(back.X, Velocity.X, seconds);
                var (y, speedY) = Step(back.Y, Velocity.Y, seconds);
                Velocity = new Vector2(m_horizontal ? speedX : 0f, m_vertical ? speedY : 0f);
                var move = new Vector2(x, y);
                MoveContent(m_elastic ? move : move + OverrunAfter(move));
            }
        }
        m_lastPosition = m_content.AnchoredPosition;
    }

    /// <summary>
    /// The movement of one axis in one frame: back if it was pulled too far, otherwise with its speed.
    /// </summary>
    (float Move, float Speed) Step(float back, float speed, float seconds)
    {
        if (back != 0f)
        {
            if (!m_elastic) return (back, 0f);

            // A spring without oscillation, solved exactly for the length of the frame.
            const float stiffness = 2f / SpringSeconds;
            float fade = MathF.Exp(-stiffness * seconds);
            float pull = speed - stiffness * back;
            float left = (-back + pull * seconds) * fade;
            float newSpeed = (speed - stiffness * pull * seconds) * fade;
            return Math.Abs(left) < 0.1f && Math.Abs(newSpeed) < 1f ? (back, 0f) : (back + left, newSpeed);
        }
        if (!m_inertia) return (0f, 0f);

        speed *= MathF.Pow(Glide, seconds);
        return Math.Abs(speed) < 1f ? (0f, 0f) : (speed * seconds, speed);
    }

    void ReportChange()
    {
        var now = Measures;
        if (m_known == now) return;

        m_known = now;
        ShowThumb();
        FadeEdges();
        m_changed.Invoke(NormalizedPosition);
    }

    /// <summary>Fades rows at the edges, because letters that are cut in half can't be read.</summary>
    void FadeEdges()
    {
        if (!m_vertical || Viewport.Object.Get<RectMask>() is not { } mask) return;

        var (view, content) = (Viewport.Rect, ContentRect);
        mask.Fading =
            (Math.Clamp(view.Y - content.Y, 0f, FadeHeight), Math.Clamp(content.Top - view.Top, 0f, FadeHeight));
    }

    /// <summary>Hides the scroll bar when everything is visible.</summary>
    void ShowThumb()
    {
        if (m_thumb?.Parent is not { } track) return;

        track.Object.IsActive = Hidden.Y > 0f;
        float shown = Viewport.Size.Y / Math.Max(1f, ContentRect.Height);
        shown = Math.Max(shown, LeastThumb / Math.Max(LeastThumb, track.Size.Y));
        float bottom = Math.Clamp(VerticalPosition, 0f, 1f) * (1f - shown);
        m_thumb.AnchorMin = m_thumb.AnchorMin with { Y = bottom };
        m_thumb.AnchorMax = m_thumb.AnchorMax with { Y = bottom + shown };
        m_thumb.AnchoredPosition = m_thumb.AnchoredPosition with { Y = 0f };
        m_thumb.SizeDelta = m_thumb.SizeDelta with { Y = 0f };
    }
}
