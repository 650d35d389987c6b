/*
 * Draws the visible share of a picture as quads. AddPart sends a partial clock fill to AddRound,
 * which builds a fan of triangles around the middle, and everything else to PartOf, which cuts the
 * rectangle from one side. A full clock fill also takes the second way and becomes one plain quad.
 */
namespace kvo.engine.ui;

/// <summary>Pictures of which only a part shows.</summary>
static class FillQuads
{
    public static void AddPart(this DrawList list, Texture texture, Rect place, Vector2 uvMin, Vector2 uvMax,
        in Matrix3x2 matrix, uint color, float share, FillFrom from)
    {
        if (share <= 0f) return;

        if (from == FillFrom.Clock && share < 1f)
            AddRound(list, texture, place, uvMin, uvMax, matrix, color, share);
        else list.AddQuad(texture, PartOf(place, share, from), uvMin, uvMax, matrix, color);
    }

    /// <summary>The visible part of a picture that is filled from one of its sides.</summary>
    public static Rect PartOf(Rect place, float share, FillFrom from)
    {
        // From 0 to 1, and y up.
        var part = from switch
        {
            FillFrom.Right => new Rect(1f - share, 0f, share, 1f),
            FillFrom.Bottom => new Rect(0f, 0f, 1f, share),
            FillFrom.Top => new Rect(0f, 1f - share, 1f, share),
            FillFrom.Left => new Rect(0f, 0f, share, 1f),
            _ => new Rect(0f, 0f, 1f, 1f),
        };
        return Rect.FromCorners(place.Min + part.Min * place.Size, place.Min + part.Max * place.Size);
    }

    /// <summary>Triangles around the middle of the rectangle, from corner to corner.</summary>
    static void AddRound(DrawList list, Texture texture, Rect place, Vector2 uvMin, Vector2 uvMax, in Matrix3x2 matrix,
        uint color, float share)
    {
        float end = share * MathF.Tau;
        // The angle from straight up, clockwise, to the top right corner; the other corners follow
        // by symmetry. For a square it is a quarter of pi.
        float corner = MathF.Atan2(place.Width, place.Height);
        ReadOnlySpan<float> corners = [corner, MathF.PI - corner, MathF.PI + corner, MathF.Tau - corner, MathF.Tau];
        float angle = 0f;
        foreach (float next in corners)
        {
            // A piece ends at the next corner or at the end of the fill. In a square, a share of
            // 0.25 gives two triangles, from the top to the corner and from there to the middle of
            // the right side.
            float to = Math.Min(next, end);
            var quad = list.AddQuad(texture);
            // The last point is there twice, which turns the quad into a triangle.
            ReadOnlySpan<Vector2> points = [place.Center, EdgeAt(place, angle), EdgeAt(place, to), EdgeAt(place, to)];
            for (int i = 0; i < 4; i++)
            {
                // The spot runs from 0 to 1 with y up, while the texture's v runs down, hence 1 -
                // spot.Y below.
                var spot = (points[i] - place.Min) / place.Size;
                quad[i] = new DrawVertex
                {
                    Position = Vector2.Transform(points[i], matrix),
                    Place = uvMin + new Vector2(spot.X, 1f - spot.Y) * (uvMax - uvMin),
                    Color = color,
                };
            }
            if (to >= end) return;

            angle = to;
        }
    }

    static Vector2 EdgeAt(Rect place, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        // The nearer of the side and the top or bottom edge limits the ray; the tiny minimum
        // avoids a division by zero when it runs along an axis.
        float reach = 0.5f * Math.Min(
            place.Width / Math.Max(1e-6f, Math.Abs(sin)), place.Height / Math.Max(1e-6f, Math.Abs(cos)));
        return place.Center + new Vector2(sin, cos) * reach;
    }
}
