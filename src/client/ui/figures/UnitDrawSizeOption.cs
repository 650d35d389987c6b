namespace kvo.client.ui;

/// <summary>
/// The limits for the size of figures on a screen, so that large units aren't too large and small ones not too small.
/// </summary>
public readonly record struct UnitDrawSizeOption(float MaxUnitDrawSize, bool ShrinkEnabled, bool ExpandEnabled,
    float DefaultUnitDrawSize)
{
    public float GetScale(float drawSize)
    {
        float scale = MathF.Min(drawSize, MaxUnitDrawSize) / DefaultUnitDrawSize;
        return scale < 1f && !ShrinkEnabled || scale > 1f && !ExpandEnabled ? 1f : scale;
    }
}
