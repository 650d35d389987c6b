namespace kvo.engine.ui;

/// <summary>Nothing on or below its object shows or can be touched inside of <c>m_hole</c>.</summary>
public sealed class HoleMask : Component
{
    [Template] Placement m_hole = null!;

    public Placement Hole
    {
        get => m_hole;
        set => m_hole = value;
    }
}
