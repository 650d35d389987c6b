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

    protected override void OnEnable() => GameHost.Current?.Drawing.Add(this);
    protected override void OnDisable() => GameHost.Current?.Drawing.Remove(this);
}
