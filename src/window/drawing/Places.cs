using Microsoft.Xna.Framework;

namespace kvo.window.drawing;

/// <summary>
/// Finds room for pictures on an area. It only remembers what is taken, so the area can be used for hours without
/// falling into pieces that are too small.
/// </summary>
sealed class Places(int width, int height)
{
    readonly List<Rectangle> m_taken = [];

    public bool IsEmpty => m_taken.Count == 0;

    /// <summary>Finds the highest place that touches the corner of another one, or the corner of the area.</summary>
    public bool TryTake(int wide, int high, out Rectangle place)
    {
        place = new Rectangle(0, 0, wide, high);
        bool isFound = IsFree(place);
        if (!isFound)
            foreach (var taken in m_taken)
            {
                Try(taken.Right, taken.Y, ref place);
                Try(taken.X, taken.Bottom, ref place);
            }
        if (isFound) m_taken.Add(place);
        return isFound;

        void Try(int x, int y, ref Rectangle best)
        {
            var other = new Rectangle(x, y, wide, high);
            if ((isFound && (y, x).CompareTo((best.Y, best.X)) >= 0) || !IsFree(other)) return;

            best = other;
            isFound = true;
        }
    }

    public void Return(Rectangle place) => m_taken.Remove(place);

    bool IsFree(Rectangle place)
    {
        if (place.Right > width || place.Bottom > height) return false;

        foreach (var taken in m_taken)
            if (taken.Intersects(place)) return false;
        return true;
    }
}
