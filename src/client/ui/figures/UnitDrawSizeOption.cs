namespace kvo.client.ui;

/// <summary>How far a screen lets large units look large and small ones small.</summary>
public readonly record struct UnitDrawSizeOption(float MaxUnitDrawSize, bool ShrinkEnabled, bool ExpandEnabled,
    float DefaultUnitDrawSize)
{
    public float GetScale(float drawSize)
    {
        float scale = MathF.Min(drawSize, MaxUnitDrawSize) / DefaultUnitDrawSize;
        return scale < 1f && !ShrinkEnabled || scale > 1f && !ExpandEnabled ? 1f : scale;
    }
}
