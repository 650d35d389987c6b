namespace kvo.client.ui;

/// <summary>
/// Turns the distance of two fingers into a scale, and offers each new scale to its owner, who may refuse it. The
/// mouse wheel does the same. Several fingers are only accepted while this component is enabled.
/// </summary>
public sealed class cScalableComponent : Component
{
    /// <summary>How much the scale changes for each pixel of distance.</summary>
    [Template] float m_scale = 0.001f;
    [Template] float m_defaultScale = 1f;

    /// <summary>How much the scale changes for each step of the wheel.</summary>
    [Template] float m_wheelScale = 0.1f;
    float m_nowScale = 1f;
    float m_dist;
    bool m_pinching;

    public float DummyScale => m_scale;
    public float NowScale => m_nowScale;

    /// <summary>Whether fingers are ignored for the moment.</summary>
    public bool PauseScroll { get; set; }

    public Action? OnBeginPinchAction { get; set; }

    /// <summary>Called with each new scale; returns whether it is accepted.</summary>
    public Func<float, bool>? OnPinchAction { get; set; }
    public Action? OnEndPinchAction { get; set; }

    public void EnableMultiTap(bool isEnable)
    {
        if (EventSystem.Current is not ExpandEventSystem system) return;

        m_dist = -1f;
        m_pinching = false;
        system.IsScaling = isEnable;
        PointerSystem.Current.IsMultiTouch = isEnable;
        Log.Info($"multi active is{isEnable}");
    }

    public void OnManualPinchAction(float scale) => Offer(scale);

    protected override void OnCreate() => m_nowScale = m_defaultScale;
    protected override void OnEnable() => EnableMultiTap(true);
    protected override void OnDisable() => EnableMultiTap(false);

    protected override void OnFrame()
    {
        if (PauseScroll) return;

        // The steps of a quick wheel come together. If all of them were refused at once, the owner would stand at its
        // limit, and the next step would lead back to the scale before them.
        float steps = PointerSystem.Current.FreeWheel.Y;
        for (int i = 0; i < Math.Abs(steps); i++) Offer(m_nowScale + Math.Sign(steps) * m_wheelScale);
        var touches = PointerSystem.Current.Touches;
        if (touches.Count > 1) Pinch(touches[0], touches[1]);
        else if (touches.Count == 0 && m_pinching)
        {
            m_pinching = false;
            OnEndPinchAction?.Invoke();
        }
    }

    void Pinch(Touch first, Touch second)
    {
        float dist = Vector2.Distance(first.Position, second.Position);
        float scale = m_nowScale;
        if (!m_pinching)
        {
            m_dist = dist;
            OnBeginPinchAction?.Invoke();
        }
        else if (first.Phase == TouchPhase.Moved || second.Phase == TouchPhase.Moved)
        {
            scale += (dist - m_dist) * m_scale;
            m_dist = dist;
        }
        m_pinching = true;
        Offer(scale);
    }

    void Offer(float scale)
    {
        float before = m_nowScale;
        m_nowScale = scale;
        if (OnPinchAction?.Invoke(scale) != true) m_nowScale = before;
    }
}
