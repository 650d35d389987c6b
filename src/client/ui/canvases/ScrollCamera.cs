using kvo.engine.colliders;

namespace kvo.client.ui;

/// <summary>
/// Shows a part of a map that is larger than the screen: one finger moves the view, two fingers or the wheel make the
/// part larger and smaller. Nothing outside the map is ever seen.
/// </summary>
public sealed class ScrollCamera : Component
{
    /// <summary>How far a finger has to move the map until it doesn't tap any more, in world units.</summary>
    const float ScrollAnotherCancelThreshold = 0.1f;

    /// <summary>The widest view, as a multiple of the usual one.</summary>
    const float ZoomShrinkLimitRate = 1.62f;
    const float PixelsPerUnit = 100f;

    Camera m_camera = null!;
    cScalableComponent m_scaleComponent = null!;
    float m_zoomExpansionLimitRate = 1f;
    Vector2 m_scrollRange = CanvasManager.CanvasSize;
    Vector4 m_lockScrollRange;

    /// <summary>The point of the map that the finger holds; null while no finger holds the map.</summary>
    Vector2? m_anchor;
    float m_scrollMovement;

    /// <summary>Whether the map can be moved. It can't while something else is dragged.</summary>
    public bool Scrollable { get; set; } = true;

    /// <summary>Whether the player can zoom, to see more or less of the map.</summary>
    public bool ShrinkFlag { get => m_scaleComponent.Enabled; set => m_scaleComponent.Enabled = value; }

    /// <summary>Whether a finger has moved the map and is still down.</summary>
    public bool IsScrolling => m_scrollMovement >= ScrollAnotherCancelThreshold;

    public Vector2 Position => new(m_camera.Place.Position.X, m_camera.Place.Position.Y);

    float DefaultSize => cCameraUtl.GetCameraAdjuster(m_camera)!.GetDefaultOrthographicSize();

    /// <param name="isEnable">False for maps that fit on the screen: they don't move.</param>
    /// <param name="scrollRange">The map's size in pixels.</param>
    /// <param name="lockScrollRange">Left, right, top and bottom, in pixels: the view at its usual size stays within
    /// this part of the map.</param>
    /// <param name="zoomExpansionLimitRate">The closest view, as a multiple of the usual one.</param>
    public void Setup(bool isEnable, Vector2 scrollRange, Vector4 lockScrollRange, Vector2 startViewPoint,
        float zoomExpansionLimitRate)
    {
        m_scrollRange = scrollRange;
        m_lockScrollRange = lockScrollRange;
        m_zoomExpansionLimitRate = zoomExpansionLimitRate;
        ShrinkFlag = isEnable;
        Enabled = isEnable;
        ChangeCameraPosition(startViewPoint);
    }

    /// <summary>Shows the usual view again, on the middle of the map.</summary>
    public void Reset()
    {
        // Fingers and the wheel change the last scale, so the next map would begin with that of this one.
        Zoom(1f);
        ShrinkFlag = false;
        Enabled = false;
        m_camera.Place.Position = m_camera.Place.Position with { X = 0f, Y = 0f };
    }

    public void ChangeCameraPosition(Vector2 position)
    {
        var (left, right, top, bottom) = GetLimitMapScrollRange();
        m_camera.Place.Position = m_camera.Place.Position with
        {
            X = Math.Clamp(position.X, left, right),
            Y = Math.Clamp(position.Y, bottom, top)
        };
    }

    public void Scroll(Vector2 way) => ChangeCameraPosition(Position + way);

    /// <param name="scale">1 for the usual view. With more, a smaller part of the map is shown larger.</param>
    public void Zoom(float scale) => m_scaleComponent.OnManualPinchAction(scale);

    protected override void OnCreate()
    {
        m_camera = Get<Camera>()!;
        m_scaleComponent = Object.GetOrAdd<cScalableComponent>();
        m_scaleComponent.OnPinchAction = OnPinch;
        m_scaleComponent.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (!Scrollable || PointerSystem.Current.Touches is not [{ IsDown: true } finger]) Release();
        else if (finger.Phase == TouchPhase.Began) Hold(finger.Position);
        else if (m_anchor is { } anchor) Follow(anchor, finger.Position);
    }

    protected override void OnDisable() => Release();

    /// <summary>Lets a finger hold the map. Fingers on buttons don't.</summary>
    void Hold(Vector2 finger)
    {
        m_scrollMovement = 0f;
        if (PointerSystem.Current.HitAt(finger)?.Get<Collider>() != null) m_anchor = m_camera.ToWorld(finger);
    }

    void Follow(Vector2 anchor, Vector2 finger)
    {
        var way = anchor - m_camera.ToWorld(finger);
        m_scrollMovement += way.Length();
        Scroll(way);
        // At the edge of the map the finger slides over it. When it turns back, the map follows at once.
        m_anchor = m_camera.ToWorld(finger);
    }

    void Release()
    {
        m_anchor = null;
        m_scrollMovement = 0f;
    }

    /// <summary>Changes the size of the view. False when it has reached its limit.</summary>
    bool OnPinch(float scale)
    {
        float usual = DefaultSize;
        var canvas = CanvasManager.CanvasSize;
        float closest = usual * m_zoomExpansionLimitRate;
        float widest =
            usual * MathF.Min(ZoomShrinkLimitRate, MathF.Min(m_scrollRange.X / canvas.X, m_scrollRange.Y / canvas.Y));
        // Fast fingers, or many steps of the wheel in one frame, can ask for less than nothing.
        float wanted = scale > 0f ? usual / scale : float.PositiveInfinity;

        m_camera.Size = Math.Clamp(wanted, MathF.Min(closest, widest), widest);
        Scroll(Vector2.Zero);
        return m_camera.Size == wanted;
    }

    /// <summary>The part of the map in which the middle of the view may lie.</summary>
    (float Left, float Right, float Top, float Bottom) GetLimitMapScrollRange()
    {
        float rate = m_camera.Size / DefaultSize;
        var free = Vector2.Max(Vector2.Zero, m_scrollRange - CanvasManager.CanvasSize * rate) / (2f * PixelsPerUnit);
        var inner = m_lockScrollRange * rate / PixelsPerUnit;
        return (Math.Clamp(inner.X, -free.X, free.X), Math.Clamp(inner.Y, -free.X, free.X),
            Math.Clamp(inner.Z, -free.Y, free.Y), Math.Clamp(inner.W, -free.Y, free.Y));
    }
}
