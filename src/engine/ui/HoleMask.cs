namespace kvo.engine.ui;

/// <summary>Nothing on or below its object shows or can be touched inside of <c>m_hole</c>.</summary>
public sealed class HoleMask : Component
{
    [Template] Placement m_hole = null!;

    /// <summary>The rectangle that is the hole; while its object is switched off there is none.</summary>
    public Placement Hole
    {
        get => m_hole;
        set => m_hole = value;
    }

    internal Rect? Opening => m_hole is { Object.IsEffective: true } ? RectMask.WorldRect(m_hole) : null;

    protected override void OnEnable() => GameHost.Current?.NoteTreeChange();
    protected override void OnDisable() => GameHost.Current?.NoteTreeChange();
}
