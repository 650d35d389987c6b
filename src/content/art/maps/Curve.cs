using System.Numerics;

namespace kvo.content.art.maps;

/// <summary>
/// A line that runs smoothly through its points. Control points lie at a sixth of the neighbours' distance.
/// </summary>
sealed class Curve
{
    readonly IReadOnlyList<Vector2> m_points;
    readonly bool m_isClosed;

    /// <param name="stepsPerPoint">How many places lie between two points, the first of them included.</param>
    public Curve(IReadOnlyList<Vector2> points, bool isClosed, int stepsPerPoint = 8)
    {
        (m_points, m_isClosed) = (points, isClosed);
        var steps = Enumerable.Range(0, Spans)
            .SelectMany(span => Enumerable.Range(0, stepsPerPoint)
                .Select(step => At(span, (float)step / stepsPerPoint)));
        Steps = isClosed ? [.. steps] : [.. steps, points[^1]];
    }

    /// <summary>The places along the line.</summary>
    public IReadOnlyList<Vector2> Steps { get; }

    int Spans => m_isClosed ? m_points.Count : m_points.Count - 1;

    /// <summary>The line as outlines write it.</summary>
    public string Path => $"M{m_points[0].X},{m_points[0].Y}"
        + string.Concat(Enumerable.Range(0, Spans).Select(SpanPath)) + (m_isClosed ? "Z" : "");

    string SpanPath(int span)
    {
        var (_, leave, arrive, end) = Span(span);
        return $"C{leave.X:0.#},{leave.Y:0.#} {arrive.X:0.#},{arrive.Y:0.#} {end.X},{end.Y}";
    }

    Vector2 At(int span, float t)
    {
        var (start, leave, arrive, end) = Span(span);
        float rest = 1f - t;
        return rest * rest * rest * start + 3f * rest * rest * t * leave + 3f * rest * t * t * arrive + t * t * t * end;
    }

    (Vector2 Start, Vector2 Leave, Vector2 Arrive, Vector2 End) Span(int span)
    {
        var (start, end) = (Point(span), Point(span + 1));
        return (start, start + (end - Point(span - 1)) / 6f, end - (Point(span + 2) - start) / 6f, end);
    }

    Vector2 Point(int index) => m_isClosed
        ? m_points[(index + m_points.Count) % m_points.Count] : m_points[Math.Clamp(index, 0, m_points.Count - 1)];
}
