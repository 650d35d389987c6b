namespace kvo.engine.ui;

/// <summary>
/// Hides everything on and below its object inside of <c>m_hole</c>, and lets touches through there.
/// </summary>
public sealed class HoleMask : Component
{
    [Template] Placement m_hole = null!;

    internal Rect? Opening => m_hole is { Object.IsEffective: true } ? RectMask.WorldRect(m_hole) : null;

    protected override void OnEnable() => GameHost.Current?.NoteTreeChange();
    protected override void OnDisable() => GameHost.Current?.NoteTreeChange();
}
