/*
 * Draws an area such as a rectangle or a cross on the field out of copied template pictures that
 * hang below one centre object. Moving or turning the area only touches that centre. The pictures
 * are rebuilt when shape or style changes and resized when range or breadth changes, so calling
 * Show in every frame with the same values stays cheap. Build must come before Resize, which works
 * on the list that Build fills.
 */
namespace kvo.client.battle;

/// <summary>
/// Shows how far something reaches. Create one, call <see cref="Show"/> in each frame, and <see cref="Hide"/>
/// afterwards.
/// </summary>
public sealed class RangeView
{
    /// <summary>The width of each picture in pixels.</summary>
    const float SpriteSize = 512f;

    readonly BattleViews m_views;
    readonly SceneObject m_center;
    readonly List<SceneObject> m_pieces = [];
    /// <summary>
    /// Shape, style, range and breadth of the last Show that drew something; the next call compares
    /// with them to decide what to redo.
    /// </summary>
    eRangeShape m_shape;
    eRangeStyle m_style;
    int m_range;
    int m_breadth;

    /// <param name="depth">Smaller is nearer; see <see cref="SortLayer"/>.</param>
    public RangeView(BattleViews views, float depth)
    {
        m_views = views;
        m_center = new SceneObject("CenterObject", views.Field) { IsActive = false };
        m_center.Place.LocalPosition = new Vector3(0f, 0f, depth);
    }

    /// <summary>The templates of all shapes in all colours, which share a few pictures.</summary>
    public static IEnumerable<string> Paths =>
        from shape in Enum.GetValues<eRangeShape>()
        from style in Enum.GetValues<eRangeStyle>()
        where shape != eRangeShape.None && style != eRangeStyle.None
        select shape.GetPrefabPath(style);

    public void Show(RangeData range, eRangeStyle style) =>
        Show(
            range.Shape, range.GetRangeLargeSizeRateInfluence(), range.GetBreadthLargeSizeRateInfluence(), range.Angle,
            range.CenterPosition, style);

    /// <param name="range">In pixels of the map, like the breadth.</param>
    public void Show(eRangeShape shape, int range, int breadth, int angle, Vector2 center, eRangeStyle style)
    {
        if (style == eRangeStyle.None || range <= 0)
        {
            Hide();
            return;
        }
        m_center.IsActive = true;
        // Keeps Z, because the constructor stored the depth there.
        m_center.Place.LocalPosition = new Vector3(center, m_center.Place.LocalPosition.Z);
        if (m_center.Place.LocalAngles.Z != angle) m_center.Place.LocalAngles = new Vector3(0f, 0f, angle);
        if (shape != m_shape || style != m_style) Build(shape, style);
        else if (range == m_range && breadth == m_breadth) return;

        (m_range, m_breadth) = (range, breadth);
        Resize();
    }

    /// <summary>
    /// The pieces and the remembered values stay, so showing the same area again only needs the
    /// centre to be activated and placed.
    /// </summary>
    public void Hide() => m_center.IsActive = false;

    void Build(eRangeShape shape, eRangeStyle style)
    {
        foreach (var piece in m_pieces) piece.Destroy();
        m_pieces.Clear();
        (m_shape, m_style) = (shape, style);
        if (m_views.Store.Find(shape.GetPrefabPath(style)) is not { } template) return;

        for (int i = 0; i < shape.NeedObjCount; i++)
        {
            m_pieces.Add(template.Copy(m_center));
            m_pieces[i].Place.LocalAngles = new Vector3(0f, 0f, i * 90f);
        }
        // The middle goes last in the list; ResizeCross relies on that order.
        if (shape == eRangeShape.Cross
            && m_views.Store.Find(eRangeShape.CrossCenter.GetPrefabPath(style)) is { } middle)
            m_pieces.Add(middle.Copy(m_center));
    }

    void Resize()
    {
        // Range and breadth count from the centre to the edge, hence half the picture: a range of
        // 512 gives 512 / 256 = 2, a picture 1024 pixels long.
        float length = m_range / (SpriteSize * 0.5f);
        float width = m_breadth / (SpriteSize * 0.5f);
        if (m_shape == eRangeShape.Cross)
        {
            ResizeCross(length, width);
            return;
        }
        foreach (var piece in m_pieces)
            if (m_shape is eRangeShape.Rect or eRangeShape.Laser) SetSize(piece, length, width);
            else SetSize(piece, length, length);
    }

    /// <summary>Builds a cross of four arms around its middle, each turned into its direction.</summary>
    void ResizeCross(float length, float width)
    {
        // The list is empty when no template was found, and the index of the last piece would then
        // throw.
        if (m_pieces.Count == 0) return;

        // With range 512 and breadth 128, length is 2, width 0.5 and arm 0.75, which is 384
        // pixels. The distance is 1.25 * 256 = 320 pixels, so an arm runs from 128, the edge of
        // the middle, to 512.
        float arm = (length - width) * 0.5f;
        float distance = (width + arm) * SpriteSize * 0.5f / Sprite.PixelsPerUnit;
        for (int i = 0; i < m_pieces.Count - 1; i++)
        {
            SetSize(m_pieces[i], width, arm);
            float turn = i * (MathF.PI / 2f);
            // Starts at the top and goes anticlockwise, matching the quarter turns set in Build,
            // so that each arm's Y axis points outwards.
            m_pieces[i].Place.LocalPosition = new Vector3(-MathF.Sin(turn) * distance, MathF.Cos(turn) * distance, 0f);
        }
        SetSize(m_pieces[^1], width, width);
    }

    /// <summary>Pictures whose edges keep their width are resized, others are scaled.</summary>
    static void SetSize(SceneObject piece, float x, float y)
    {
        foreach (var child in piece.Children)
            if (child.Get<SpriteView>() is { Mode: SpriteMode.Sliced } sliced)
                sliced.Size = new Vector2(x, y) * (SpriteSize / Sprite.PixelsPerUnit);
            else piece.Place.LocalScale = new Vector3(x, y, 1f);
    }
}
