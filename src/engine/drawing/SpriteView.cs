using kvo.engine.ui;

namespace kvo.engine.drawing;

/// <summary>How a picture fills a size: stretched, with edges that keep their size, or repeated.</summary>
public enum SpriteMode { Simple, Sliced, Tiled }

/// <summary>A picture in the world, 100 of its pixels to one unit. A negative scale mirrors it.</summary>
public sealed class SpriteView : DrawComponent, IColored
{
    [Template] Sprite? m_sprite = null;
    [Template] Color m_color = Color.White;
    [Template] SpriteMode m_mode;
    [Template] Vector2 m_size;
    readonly UiScope m_scope;

    public SpriteView() => m_scope = new UiScope(this, withOwnObject: true);

    public Sprite? Sprite
    {
        get => m_sprite;
        set => m_sprite = value;
    }

    public Color Color
    {
        get => m_color;
        set => m_color = value;
    }

    public SpriteMode Mode
    {
        get => m_mode;
        set => m_mode = value;
    }

    /// <summary>
    /// The size in world units before scaling. It counts for sliced and tiled pictures; zero is the picture's own size.
    /// </summary>
    public Vector2 Size
    {
        get => m_mode != SpriteMode.Simple && m_size != Vector2.Zero ? m_size : OwnSize;
        set => m_size = value;
    }

    public override void Draw(DrawList list)
    {
        var color = m_color.WithAlpha(m_color.A * (m_scope.Group?.FullAlpha ?? 1f));
        if (!Life.IsAlive(m_sprite) || color.A <= 0f) return;

        list.AddSprite(m_sprite, LocalRect, Place.WorldMatrix, color.ToPremultiplied(), m_mode, Sprite.PixelsPerUnit);
    }

    Vector2 OwnSize => m_sprite == null ? Vector2.Zero : m_sprite.Size / Sprite.PixelsPerUnit;

    Rect LocalRect
    {
        get
        {
            var size = Size;
            var pivot = m_sprite?.Pivot ?? Vector2.Zero;
            return new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }
}
