namespace kvo.engine.ui;

/// <summary>A picture that fills its rectangle. Without a picture it is a plain colour.</summary>
public sealed class ImageView : Graphic, IContentSized
{
    [Template] Sprite? m_sprite = null;

    /// <summary>How the picture fills the rectangle. Sliced is usual: a picture without slices is stretched.</summary>
    [Template] SpriteMode m_mode = SpriteMode.Sliced;
    [Template] float m_fill = 1f;
    [Template] FillFrom m_fillFrom;

    public Sprite? Sprite
    {
        get => m_sprite;
        set => m_sprite = value;
    }

    /// <summary>How much of the picture shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get => m_fill;
        set => m_fill = Math.Clamp(value, 0f, 1f);
    }

    /// <summary>The picture that the state of a control shows instead.</summary>
    internal Sprite? StateSprite { get; set; }

    Vector2 IContentSized.SizeFor(bool hasFreeWidth) => m_sprite?.Size ?? Vector2.Zero;

    /// <summary>Whether it covers this part of the world completely, with at least this opacity.</summary>
    internal bool Hides(Rect part, float alpha) =>
        Color.A >= alpha && Opening is { } opening && opening.Common(RectMask.WorldRect(Place)).Common(part) == part;

    /// <summary>Takes the size of the picture; nothing happens without one.</summary>
    public void SetNativeSize()
    {
        if (m_sprite != null) Place.Size = m_sprite.Size;
    }

    protected override void Fill(DrawList list)
    {
        var sprite = StateSprite ?? m_sprite;
        uint color = Shade(Color);
        if (color == 0) return;

        if (sprite == null)
            list.AddPart(Texture.White, Place.Rect, Vector2.Zero, Vector2.One, Place.WorldMatrix, color,
                m_fill, m_fillFrom);
        else if (!sprite.IsAlive) return;
        else if (m_fill >= 1f) list.AddSprite(sprite, Place.Rect, Place.WorldMatrix, color, m_mode);
        else if (m_fillFrom != FillFrom.Clock)
            list.AddSprite(sprite, Place.Rect, Place.WorldMatrix, color, m_mode,
                shown: FillQuads.PartOf(Place.Rect, m_fill, m_fillFrom));
        else
        {
            var (uvMin, uvMax) = sprite.Uv;
            list.AddPart(sprite.Texture, Place.Rect, uvMin, uvMax, Place.WorldMatrix, color, m_fill, m_fillFrom);
        }
    }
}
