namespace kvo.engine.ui;

/// <summary>Shows a texture that isn't part of the content: from the web, the screen, or drawn by code.</summary>
public sealed class TextureView : Graphic
{
    [Template] Texture? m_texture = null;

    /// <summary>The part that shows, from 0 to 1, y up.</summary>
    [Template] Rect m_part = new(0f, 0f, 1f, 1f);

    public Texture? Texture
    {
        get => m_texture;
        set => m_texture = value;
    }

    /// <summary>Takes the size of the texture; nothing happens without any.</summary>
    public void SetNativeSize()
    {
        if (m_texture != null) Place.Size = m_texture.Size;
    }

    protected override void Fill(DrawList list)
    {
        if (!Life.IsAlive(m_texture)) return;

        list.AddQuad(m_texture, Place.Rect, new Vector2(m_part.X, 1f - m_part.Top),
            new Vector2(m_part.Right, 1f - m_part.Y),
            Place.WorldMatrix, Shade(Color));
    }
}
