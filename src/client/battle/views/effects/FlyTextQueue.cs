namespace kvo.client.battle;

/// <summary>
/// The numbers and words over one fighter. They appear some steps apart, so that all of them can be read.
/// </summary>
sealed class FlyTextQueue
{
    /// <summary>How many steps lie between two texts.</summary>
    const int Interval = 6;

    readonly Queue<(string Path, string Text)> m_waiting = [];
    long m_nextStep;

    /// <param name="text">Empty for a template that contains its own word.</param>
    public void Add(string path, string text) => m_waiting.Enqueue((path, text));

    public void Clear()
    {
        m_waiting.Clear();
        m_nextStep = 0;
    }

    // Hot: every fighter, every frame.
    public void Update(FlyTexts texts, FighterView on)
    {
        if (m_waiting.Count == 0 || Clock.Step < m_nextStep) return;

        var (path, text) = m_waiting.Dequeue();
        m_nextStep = Clock.Step + Interval;
        texts.Show(path, text, on);
    }
}
