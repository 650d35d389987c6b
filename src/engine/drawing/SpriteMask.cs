namespace kvo.engine.drawing;

/// <summary>
/// An invisible shape that cuts what wants to be cut (<see cref="DrawComponent.MaskUse"/>): everything in the same
/// <see cref="DrawGroup"/>, or everything outside of groups.
/// </summary>
public sealed class SpriteMask : Component
{
    [Template] Sprite? m_sprite = null;

    public Sprite? Sprite
    {
        get => m_sprite;
        set => m_sprite = value;
    }

    internal void Draw(DrawList list)
    {
        if (Life.IsAlive(m_sprite)) list.AddSprite(m_sprite, m_sprite.LocalRect, Place.WorldMatrix, uint.MaxValue);
    }

    protected override void OnEnable() => GameHost.Current?.Drawing.NoteChange();
    protected override void OnDisable() => GameHost.Current?.Drawing.NoteChange();
}
