namespace kvo.engine.ui;

/// <summary>
/// Makes its object, such as a window, lower if the list in it doesn't need all its room. The height in the template
/// is the largest one; longer lists are scrolled.
/// </summary>
public sealed class FitScroll : Component, ILaidOut
{
    [Template] ScrollView m_view = null!;

    /// <summary>The smallest height.</summary>
    [Template] float m_least;
    float m_most;

    /// <summary>The height of everything but the list.</summary>
    float m_rest;

    /// <summary>The scrolled content. If there are several, such as pages to turn, the highest one counts.</summary>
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
}
