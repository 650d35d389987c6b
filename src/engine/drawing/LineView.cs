/*
 * Builds a line's quads anew on each draw from the points that were last set. A first pass sums
 * the lengths of the segments; a second adds one quad per segment and turns the distance walked
 * into a share of the whole, which picks colour and picture column. Only X and Y of the points
 * count, for lengths as for corners.
 */
namespace kvo.engine.drawing;

/// <summary>A line through points of the world, independent of its object's place.</summary>
public sealed class LineView : DrawComponent
{
    [Template] float m_width = 0.1f;
    [Template] Color m_color = Color.White;

    /// <summary>The colour at the last point. Without one, the whole line has the same colour.</summary>
    [Template] Color? m_endColor = null;

    /// <summary>The picture that is stretched along the whole line; without one it is plain colour.</summary>
    [Template] Sprite? m_sprite = null;
    [Template] List<Vector3> m_points = [];

    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        m_points.Clear();
        m_points.AddRange(points);
    }

    public override void Draw(DrawList list)
    {
        var texture = m_sprite?.Texture ?? Texture.White;
        // Without a picture both corners are the middle of the white pixel, so the texture
        // coordinates stay constant.
        var (uvMin, uvMax) = m_sprite?.Uv ?? (new Vector2(0.5f), new Vector2(0.5f));
        var endColor = m_endColor ?? m_color;
        float length = 0f;
        for (int i = 1; i < m_points.Count; i++) length += Distance(i);
        // Fewer than two points, or points that all coincide, give 0, which the shares below can't
        // be divided by.
        if (length <= 0f) return;

        float walked = 0f;
        for (int i = 1; i < m_points.Count; i++)
        {
            float step = Distance(i);
            // A repeated point gives no direction, and dividing by its step would spoil the
            // corners.
            if (step <= 0f) continue;

            var from = new Vector2(m_points[i - 1].X, m_points[i - 1].Y);
            var to = new Vector2(m_points[i].X, m_points[i].Y);
            // The step turned a quarter to the left and cut to half the width: from (0, 0) to (2,
            // 0) with width 0.1 it is (0, 2) * 0.025 = (0, 0.05).
            var side = new Vector2(from.Y - to.Y, to.X - from.X) * (m_width * 0.5f / step);
            float at = walked / length;
            walked += step;
            float next = walked / length;
            uint color = Color.Lerp(m_color, endColor, at).ToPremultiplied();
            uint nextColor = Color.Lerp(m_color, endColor, next).ToPremultiplied();
            float u = uvMin.X + (uvMax.X - uvMin.X) * at;
            float nextU = uvMin.X + (uvMax.X - uvMin.X) * next;
            var corners = list.AddQuad(texture);
            corners[0] = new DrawVertex { Position = from - side, Place = new Vector2(u, uvMax.Y), Color = color };
            corners[1] = new DrawVertex { Position = from + side, Place = new Vector2(u, uvMin.Y), Color = color };
            corners[2] =
                new DrawVertex { Position = to + side, Place = new Vector2(nextU, uvMin.Y), Color = nextColor };
            corners[3] =
                new DrawVertex { Position = to - side, Place = new Vector2(nextU, uvMax.Y), Color = nextColor };
        }
    }

    float Distance(int i) =>
        Vector2.Distance(new Vector2(m_points[i - 1].X, m_points[i - 1].Y), new Vector2(m_points[i].X, m_points[i].Y));
}
