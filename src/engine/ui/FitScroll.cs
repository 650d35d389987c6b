namespace kvo.engine.ui;

/// <summary>
/// Lowers its object, such as a window, as far as the list in it leaves room free. It is never higher than the template
/// makes it: what needs more is scrolled.
/// </summary>
public sealed class FitScroll : Component, ILaidOut
{
    [Template] ScrollView m_view = null!;

    /// <summary>The least height. A long list keeps the one from the template.</summary>
    [Template] float m_least;
    float m_most;

    /// <summary>The height that isn't the list's.</summary>
    float m_rest;

    /// <summary>What is scrolled. Of several, such as pages to turn, the highest counts.</summary>
    public List<Placement> Contents { get; } = [];

    // Hot: every frame, while it shows.
    bool ILaidOut.Refresh()
    {
        float highest = 0f;
        foreach (var content in Contents) highest = Math.Max(highest, content.Size.Y);
        float height = Math.Clamp(highest + m_rest, m_least, m_most);
        // Less than half a hundredth of a unit is a rounding error.
        if (Math.Abs(height - Place.Size.Y) < 0.005f) return false;

        Place.Size = Place.Size with { Y = height };
        return true;
    }

    protected override void OnCreate()
    {
        m_most = Place.Size.Y;
        m_rest = m_most - m_view.Viewport.Size.Y;
        Contents.Add(m_view.Content);
    }

    protected override void OnEnable() => GameHost.Current?.Layout.Add(this);
    protected override void OnDisable() => GameHost.Current?.Layout.Remove(this);
}
