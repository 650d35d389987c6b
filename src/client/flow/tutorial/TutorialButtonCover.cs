namespace kvo.client.flow;

/// <summary>
/// Darkens the screen except for one place. It consists of four bars around that place, which block touches, and a
/// ring.
/// </summary>
public sealed class TutorialButtonCover : Component
{
    const float Far = 4000f;

    [Template] SceneObject Top = null!;
    [Template] SceneObject Left = null!;
    [Template] SceneObject Right = null!;
    [Template] SceneObject Bottom = null!;

    /// <summary>The ring around the bright place.</summary>
    [Template] SceneObject StencilWrite = null!;

    /// <summary>Darkens the corners of the bright place, which is round.</summary>
    [Template] SceneObject CoverImage = null!;

    /// <summary>The object that stays bright; null when the bright place is fixed.</summary>
    SceneObject? m_target;
    Rect m_place;

    public void Setup(SceneObject around)
    {
        m_target = around;
        Follow();
    }

    /// <param name="rect">The bright place, from the middle of the screen.</param>
    /// <param name="viewMask">False darkens everything.</param>
    public void SetupLocalRect(Rect rect, bool viewMask)
    {
        SetRect(Top, new Rect(-Far, rect.Top, 2f * Far, Far));
        SetRect(Bottom, new Rect(-Far, rect.Y - Far, 2f * Far, Far));
        SetRect(Left, new Rect(rect.X - Far, rect.Y, Far, rect.Height));
        SetRect(Right, new Rect(rect.Right, rect.Y, Far, rect.Height));
        StencilWrite.IsActive = CoverImage.IsActive = viewMask;
        if (!viewMask) return;

        SetRect(CoverImage, rect);
        var margin = new Vector2(MathF.Max(rect.Width, rect.Height) / 15f + 10f);
        SetRect(StencilWrite, Rect.FromCorners(rect.Min - margin / 2f, rect.Max + margin / 2f));
    }

    // The object may still be on its way when it is covered, such as a tab of the footer that slides in.
    protected override void OnLateFrame()
    {
        if (Life.IsAlive(m_target)) Follow();
    }

    void Follow()
    {
        Matrix3x2.Invert(Place.WorldMatrix, out var toHere);
        var target = m_target!.Place;
        Vector2 one = Vector2.Transform(target.Rect.Min, target.WorldMatrix * toHere),
            other = Vector2.Transform(target.Rect.Max, target.WorldMatrix * toHere);
        var place = Rect.FromCorners(Vector2.Min(one, other), Vector2.Max(one, other));
        if (place == m_place) return;

        m_place = place;
        SetupLocalRect(place, viewMask: true);
    }

    static void SetRect(SceneObject part, Rect rect)
    {
        part.Place.Size = rect.Size;
        part.Place.LocalPosition = new Vector3(rect.Center, 0f);
    }
}
