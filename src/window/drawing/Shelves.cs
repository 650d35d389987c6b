using Microsoft.Xna.Framework;

namespace kvo.window.drawing;

/// <summary>
/// Divides an area into shelves that are as wide as the area, and each shelf into places. A place that is returned joins
/// the free ones around it, so the area can be used for hours without falling into pieces that are too small.
/// </summary>
sealed class Shelves
{
    /// <summary>The heights of shelves are rounded up to this, so that things of about the same height share one.</summary>
    const int Step = 32;

    readonly int m_width;

    /// <summary>From top to bottom, without gaps between them.</summary>
    readonly List<Shelf> m_shelves;

    public Shelves(int width, int height)
    {
        m_width = width;
        m_shelves = [new Shelf(0, height, width)];
    }

    public bool IsEmpty => m_shelves is [{ IsEmpty: true }];

    public bool TryTake(int width, int height, out Rectangle place)
    {
        // First a shelf that fits well, then a new one. Only a full area wastes the room above small things.
        int rounded = (height + Step - 1) / Step * Step;
        var shelf = FindLowest(shelf => !shelf.IsEmpty && shelf.Height <= rounded + Step)
            ?? Open(FindLowest(static shelf => shelf.IsEmpty), rounded)
            ?? FindLowest(static _ => true);
        place = shelf == null ? default : new Rectangle(shelf.Take(width), shelf.Y, width, height);
        return shelf != null;

        Shelf? FindLowest(Func<Shelf, bool> isWanted) => m_shelves
            .Where(shelf => shelf.Height >= height && isWanted(shelf) && shelf.HasRoom(width))
            .MinBy(static shelf => shelf.Height);
    }

    public void Return(Rectangle place)
    {
        int index = m_shelves.FindIndex(shelf => shelf.Y == place.Y);
        m_shelves[index].Return(place.X, place.Width);
        if (!m_shelves[index].IsEmpty) return;

        if (index + 1 < m_shelves.Count && m_shelves[index + 1].IsEmpty) Join(index);
        if (index > 0 && m_shelves[index - 1].IsEmpty) Join(index - 1);
    }

    /// <summary>Gives an empty shelf the height, and leaves the rest of it as another empty one.</summary>
    Shelf? Open(Shelf? empty, int height)
    {
        if (empty == null || empty.Height <= height) return empty;

        m_shelves.Insert(m_shelves.IndexOf(empty) + 1,
            new Shelf(empty.Y + height, empty.Height - height, m_width));
        empty.Height = height;
        return empty;
    }

    void Join(int upper)
    {
        m_shelves[upper].Height += m_shelves[upper + 1].Height;
        m_shelves.RemoveAt(upper + 1);
    }

    sealed class Shelf(int y, int height, int width)
    {
        /// <summary>The free parts from left to right. No two of them touch.</summary>
        readonly List<(int Start, int End)> m_free = [(0, width)];

        public int Y => y;
        public int Height { get; set; } = height;
        public bool IsEmpty => m_free is [var part] && part == (0, width);

        public bool HasRoom(int length) => m_free.Exists(part => part.End - part.Start >= length);

        public int Take(int length)
        {
            int index = m_free.FindIndex(part => part.End - part.Start >= length);
            var (start, end) = m_free[index];
            if (end - start == length) m_free.RemoveAt(index);
            else m_free[index] = (start + length, end);
            return start;
        }

        public void Return(int start, int length)
        {
            int end = start + length;
            int index = m_free.FindIndex(part => part.Start >= end);
            if (index < 0) index = m_free.Count;
            if (index < m_free.Count && m_free[index].Start == end)
            {
                end = m_free[index].End;
                m_free.RemoveAt(index);
            }
            if (index > 0 && m_free[index - 1].End == start) m_free[index - 1] = (m_free[index - 1].Start, end);
            else m_free.Insert(index, (start, end));
        }
    }
}
