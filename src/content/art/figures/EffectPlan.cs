namespace kvo.content.art.figures;

public sealed record EffectPlan(string Name, int Length, bool IsLoop)
{
    /// <summary>The sprites from back to front.</summary>
    public List<EffectSprite> Sprites { get; } = [];
}
