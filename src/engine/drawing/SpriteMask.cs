namespace kvo.engine.drawing;

/// <summary>
/// An invisible shape that cuts those pictures whose <see cref="DrawComponent.MaskUse"/> asks for it: in the same
/// <see cref="DrawGroup"/>, or everywhere outside of groups.
/// </summary>
public sealed class SpriteMask : Component
{
    [Template] Sprite? m_sprite = null;

    public Sprite? Sprite
    {
        get => m_sprite;
        set => m_sprite = value;
    }

    /// <summary>Draws the shape: on a canvas it fills its rectangle, in the world it has its picture's size.</summary>
    internal void Draw(DrawList list)
    {
        if (Life.IsAlive(m_sprite))
            list.AddSprite(m_sprite, Place.HasRect ? Place.Rect : m_sprite.LocalRect, Place.WorldMatrix, uint.MaxValue);
    }
}
