/*
 * Cuts a closed curve at its leftmost and rightmost places and keeps the half that lies lower on
 * the screen, which is the front from which GroundWriter hangs rock and cliffs.
 */
using System.Numerics;

namespace kvo.content.art.maps;

/// <summary>The edge of a piece of ground that is seen from the front, from its left end to its right one.</summary>
sealed class Shore
{
    public Shore(Curve ground)
    {
        var steps = ground.Steps;
        int left = IndexOf(steps, steps.MinBy(step => step.X)), right = IndexOf(steps, steps.MaxBy(step => step.X));
        var ahead = Between(steps, left, right);
        var behind = Between(steps, right, left);
        // Both halves must run from left to right, as Left, Right and HeightAt rely on it.
        behind.Reverse();
        Edge = ahead.Average(step => step.Y) > behind.Average(step => step.Y) ? ahead : behind;
    }

    public IReadOnlyList<Vector2> Edge { get; }
    public float Left => Edge[0].X;
    public float Right => Edge[^1].X;
    public float Width => Right - Left;

    /// <summary>
    /// Beyond the ends the height of the nearest end holds. The 0.01 prevents a division by zero on
    /// upright pieces.
    /// </summary>
    public float HeightAt(float x)
    {
        for (int i = 1; i < Edge.Count; i++)
            if (Edge[i].X >= x)
                return float.Lerp(Edge[i - 1].Y, Edge[i].Y,
                    Math.Clamp((x - Edge[i - 1].X) / Math.Max(Edge[i].X - Edge[i - 1].X, 0.01f), 0f, 1f));
        return Edge[^1].Y;
    }

    static int IndexOf(IReadOnlyList<Vector2> steps, Vector2 step) => steps.TakeWhile(other => other != step).Count();

    /// <summary>
    /// Wraps past the end: with 8 steps, 6 to 2 gives 6, 7, 0, 1, 2.
    /// </summary>
    static List<Vector2> Between(IReadOnlyList<Vector2> steps, int from, int to) =>
        [.. Enumerable.Range(0, (to - from + steps.Count) % steps.Count + 1)
            .Select(index => steps[(from + index) % steps.Count])];
}
