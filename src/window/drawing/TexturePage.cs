using System.Collections.Concurrent;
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

    readonly Places m_places = new(Width, Height);

    /// <summary>Places that are free again; the garbage collector's thread adds some too.</summary>
    readonly ConcurrentQueue<Rectangle> m_returned = [];

    public Texture2D Texture { get; } = new(device, Width, Height);

    public bool IsEmpty
    {
        get
        {
            TakeBack();
            return m_places.IsEmpty;
        }
    }

    public bool TryTake(int width, int height, out Rectangle place)
    {
        TakeBack();
        return m_places.TryTake(width, height, out place);
    }

    public void Return(Rectangle place) => m_returned.Enqueue(place);

    public void Dispose() => Texture.Dispose();

    void TakeBack()
    {
        while (m_returned.TryDequeue(out var place)) m_places.Return(place);
    }
}
