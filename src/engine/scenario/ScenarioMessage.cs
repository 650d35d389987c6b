using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.scenario;

/// <summary>The box in which texts are written, letter by letter, with the speaker's name.</summary>
public sealed class ScenarioMessage : Component
{
    const float LettersPerSecond = 34f;
    const float FadeSeconds = 0.2f;

    // How long the writing rests after these, in letters.
    const string ShortRests = "、，";
    const string LongRests = "。！？…」";
    const float ShortRest = 4f;
    const float LongRest = 8f;

    [Template] FadeGroup m_group = null!;
    [Template] SceneObject m_nameBox = null!;
    [Template] TextLabel m_name = null!;
    [Template] TextLabel m_text = null!;

    /// <summary>Shown when the reader can go on.</summary>
    [Template] SceneObject m_next = null!;

    bool m_isShown;
    float m_rest;

    internal ScenarioConfig Config { get; set; } = new();

    public bool IsWriting { get; private set; }

    /// <summary>Whether the reader looks at something else meanwhile.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Whether the reader has hidden the box to see the picture.</summary>
    public bool IsPutAway { get; set; }

    /// <summary>Raised for every letter that is written.</summary>
    public event Action? Written;

    public void Write(ScenarioLine line)
    {
        m_isShown = true;
        m_nameBox.IsActive = line.Speaker.Length > 0;
        m_name.Text = line.Speaker;
        m_text.Text = line.Text;
        m_text.Revealed = m_rest = 0f;
        m_next.IsActive = false;
        IsWriting = true;
    }

    /// <summary>Shows the rest of the text at once.</summary>
    public void Complete()
    {
        IsWriting = false;
        m_text.Revealed = float.PositiveInfinity;
        m_next.IsActive = true;
    }

    public void EndReading() => m_next.IsActive = false;

    /// <summary>Lets the box go until the next text.</summary>
    public void Hide()
    {
        m_isShown = false;
        m_next.IsActive = false;
    }

    protected override void OnFrame()
    {
        bool isVisible = m_isShown && !IsPutAway;
        float step = Clock.UnscaledFrameTime / FadeSeconds;
        m_group.Alpha = Math.Clamp(m_group.Alpha + (isVisible ? step : -step), 0f, 1f);
        if (IsWriting && isVisible && !IsPaused)
            WriteOn(Clock.UnscaledFrameTime * LettersPerSecond * Config.WritingSpeed);
    }

    void WriteOn(float letters)
    {
        float rested = Math.Min(m_rest, letters);
        m_rest -= rested;
        int before = (int)m_text.Revealed;
        m_text.Revealed += letters - rested;
        for (int i = before; i < (int)m_text.Revealed && i < m_text.Text.Length; i++)
        {
            char letter = m_text.Text[i];
            m_rest += LongRests.Contains(letter) ? LongRest : ShortRests.Contains(letter) ? ShortRest : 0f;
            if (!char.IsWhiteSpace(letter)) Written?.Invoke();
        }
        if (m_text.Revealed >= m_text.Text.Length + TextLabel.SoftLetters) Complete();
    }
}
