using System.Collections.Concurrent;
using FontStashSharp;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace kvo.window.drawing;

/// <summary>
/// One large device texture that letters and small pictures share: a list that shows both in turn needs one call
/// instead of hundreds.
/// </summary>
sealed class TexturePage(GraphicsDevice device) : IDisposable
{
    const int Width = 2048;
    const int Height = 2048 + 64;

    readonly FontAtlas m_places = new(Width, Height, 256, null);
    readonly List<Rectangle> m_free = [];

    /// <summary>Places that are free again; the garbage collector's thread adds some too.</summary>
    readonly ConcurrentQueue<Rectangle> m_returned = [];
    int m_taken;

    public Texture2D Texture { get; } = new(device, Width, Height);

    public bool TryTake(int width, int height, out Rectangle place)
    {
        while (m_returned.TryDequeue(out var returned))
        {
            m_free.Add(returned);
            m_taken--;
        }
        if (m_taken == 0 && m_free.Count > 0)
        {
            // Many small places become one large one again.
            m_free.Clear();
            m_places.Reset(Width, Height);
        }
        if (!TryFind(width, height, out place)) return false;

        m_taken++;
        return true;
    }

    public void Return(Rectangle place) => m_returned.Enqueue(place);

    public void Dispose() => Texture.Dispose();

    bool TryFind(int width, int height, out Rectangle place)
    {
        int best = -1;
        for (int i = 0; i < m_free.Count; i++)
            if (m_free[i].Width >= width && m_free[i].Height >= height
                && (best < 0 || Area(m_free[i]) < Area(m_free[best])))
                best = i;
        if (best >= 0)
        {
            place = m_free[best];
            m_free.RemoveAt(best);
            return true;
        }
        int x = 0;
        int y = 0;
        bool isTaken = m_places.AddRect(width, height, ref x, ref y);
        place = new Rectangle(x, y, width, height);
        return isTaken;
    }

    static int Area(Rectangle place) => place.Width * place.Height;
}
