namespace kvo.engine.ui;

/// <summary>A picture that fills its rectangle.</summary>
public sealed class ImageView : Graphic
{
    [Template] Sprite? m_sprite = null;
    [Template] SpriteMode m_mode = SpriteMode.Sliced;
    [Template] float m_fill = 1f;
    [Template] FillFrom m_fillFrom;

    public Sprite? Sprite
    {
        get => m_sprite;
        set => m_sprite = value;
    }

    /// <summary>Sliced is usual: a picture without slices is stretched.</summary>
    public SpriteMode Mode
    {
        get => m_mode;
        set => m_mode = value;
    }

    /// <summary>How much of the picture shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get => m_fill;
        set => m_fill = Math.Clamp(value, 0f, 1f);
    }

    public FillFrom FillFrom
    {
        get => m_fillFrom;
        set => m_fillFrom = value;
    }

    /// <summary>Takes the size of its picture; nothing without one.</summary>
    public void SetNativeSize()
    {
        if (m_sprite != null) Place.Size = m_sprite.Size;
    }

    protected override void Fill(DrawList list)
    {
        if (Life.IsAlive(m_sprite)) list.AddSprite(m_sprite, Place.Rect, Place.WorldMatrix, Shade(Color), m_mode);
    }
}
