namespace kvo.engine.ui;

/// <summary>
/// Hides everything on and below its object inside of <c>m_hole</c>, and lets touches through there.
/// </summary>
public sealed class HoleMask : Component
{
    [Template] Placement m_hole = null!;

    /// <summary>The rectangle of the hole. While its object is hidden, there is no hole.</summary>
    public Placement Hole
    {
        get => m_hole;
        set => m_hole = value;
    }

    internal Rect? Opening => m_hole is { Object.IsEffective: true } ? RectMask.WorldRect(m_hole) : null;

    protected override void OnEnable() => GameHost.Current?.NoteTreeChange();
    protected override void OnDisable() => GameHost.Current?.NoteTreeChange();
}
