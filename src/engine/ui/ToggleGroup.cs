namespace kvo.engine.ui;

/// <summary>Toggles of which one is on at a time.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a tap on the toggle that is on switches it off.</summary>
    [Template] bool m_allowsNone;
    readonly List<Toggle> m_toggles = [];

    public bool AllowsNone
    {
        get => m_allowsNone;
        set => m_allowsNone = value;
    }

    internal void Add(Toggle toggle) => m_toggles.Add(toggle);
    internal void Remove(Toggle toggle) => m_toggles.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen, bool report)
    {
        // A listener may change the list during the loop.
        foreach (var toggle in m_toggles.ToArray())
        {
            if (toggle == chosen) continue;

            if (report) toggle.IsOn = false;
            else toggle.SetSilently(false);
        }
    }
}
