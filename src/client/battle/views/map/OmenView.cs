namespace kvo.client.battle;

/// <summary>
/// Tells that an enemy is about to come. An arrow points to the place, and it stays in sight however far the player
/// has scrolled.
/// </summary>
sealed class OmenView : IReusedView
{
    // How far the arrow may be from the middle of the view, at the usual zoom.
    const float Left = -4.6f, Right = 4.6f, Top = 2.4f, Bottom = -1.4f;

    readonly MultiDrawObject m_drawing;
    readonly Placement? m_arrow;
    Vector2 m_place;
    Vector2 m_appearPlace;

    public OmenView(MultiDrawObject drawing)
    {
        m_drawing = drawing;
        m_arrow = drawing.Object.Find("Control/Arrow")?.Place;
    }

    public void Begin(Vector2 place, Vector2 appearPlace)
    {
        (m_place, m_appearPlace) = (place, appearPlace);
        UpdatePosition();
        m_drawing.Play();
    }

    public bool Update()
    {
        UpdatePosition();
        return !m_drawing.IsOver;
    }

    public void End() => m_drawing.Show(false);

    void UpdatePosition()
    {
        if (Camera.Main is not { } camera) return;

        float zoom = cCameraUtl.GetCameraAdjuster(camera)?.GetOrthographicRateScale().X ?? 1f;
        var middle = new Vector2(camera.Place.Position.X, camera.Place.Position.Y);
        var place = new Vector2(
            Math.Clamp(m_place.X, middle.X + Left * zoom, middle.X + Right * zoom),
            Math.Clamp(m_place.Y, middle.Y + Bottom * zoom, middle.Y + Top * zoom));
        m_drawing.Place.LocalPosition = new Vector3(place, 0f);
        m_drawing.Place.LocalScale = m_drawing.Scale * new Vector3(zoom, zoom, 1f);
        var way = m_appearPlace - place;
        m_arrow?.LocalAngles = m_arrow.LocalAngles with { Z = MathF.Atan2(way.Y, way.X) * (180f / MathF.PI) - 90f };
    }
}
