using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>The buttons around a story, and everything that the reader touches.</summary>
public sealed partial class RendanScenarioMain : Component
{
    const float FadeSeconds = 0.25f;
    const int TypingSound = 200008;

    /// <summary>A sound is played for every third letter only.</summary>
    const int LettersPerSound = 3;

    [Template] ScenarioEngine m_engine = null!;
    [Template] ScenarioBacklog m_backlog = null!;
    [Template] StoryGallery m_gallery = null!;
    [Template] StorySlots m_saveLoad = null!;
    [Template] StoryOptions m_config = null!;
    [Template] FadeGroup m_group = null!;

    /// <summary>Hides the scene below until the story shows its first picture.</summary>
    [Template] SceneObject m_night = null!;

    /// <summary>Holds the buttons. They are hidden while something lies over the story.</summary>
    [Template] SceneObject m_buttons = null!;
    [Template] Toggle m_checkSkip = null!;
    [Template] Toggle m_checkAuto = null!;

    int m_letters;
    bool m_isWaiting;

    AdvScene Scene => Object.GetAbove<AdvScene>()!;

    /// <summary>Keeps the scene below visible behind a veil, over which the story fades in.</summary>
    public void ShowBelow()
    {
        m_night.IsActive = false;
        m_group.Alpha = 0f;
    }

    /// <summary>Fades everything out, so that the scene below appears softly.</summary>
    public IEnumerator Close()
    {
        m_engine.Config.IsSkip = false;
        CanvasCoverManager.Instance.SetAdvCover(false);
        return FadeTo(0f);
    }

    /// <summary>Closes whatever lies over the story, or opens the list of what was said so far.</summary>
    public void ToggleBacklog()
    {
        if (m_engine.Message.IsPutAway) ShowWindow(isShown: true);
        else if (m_gallery.Object.IsActive) CloseGallery();
        else if (Array.Find(Windows, static window => window.Object.IsActive) is { } open) open.Back();
        else if (m_backlog.Object.IsActive) m_backlog.Back();
        else m_backlog.Open(m_engine);
    }

    public void OnTapSkip(bool isOn) => m_engine.Config.IsSkip = isOn;
    public void OnTapAuto(bool isOn) => m_engine.Config.IsAutoPage = isOn;
    public void OnTapConfig() => m_config.Open();

    /// <summary>Opens the gallery, where the reader can choose a scene to read again.</summary>
    public void OnTapGallery()
    {
        m_saveLoad.Back();
        m_gallery.Open();
    }

    /// <summary>Leads back to the kept places, from where the gallery was opened.</summary>
    public void CloseGallery()
    {
        m_gallery.Back();
        m_saveLoad.OpenLoad();
    }

    public void OnTapHide()
    {
        m_engine.Config.IsSkip = false;
        ShowWindow(isShown: false);
    }

    public void OnTapScreen() => ReadOn();

    protected override void OnCreate()
    {
        m_engine.Message.Written += OnWritten;
        m_engine.TextEnded += CaptureScreenOnSavePoint;
    }

    protected override void OnLateFrame()
    {
        m_checkSkip.SetSilently(m_engine.Config.IsSkip);
        m_checkAuto.SetSilently(m_engine.Config.IsAutoPage);
        m_buttons.IsActive = !m_engine.IsPaused && m_bootType != BootType.Start;
        SetWaiting(m_bootType != BootType.Default || m_engine.IsLoading);
    }

    protected override void OnDisable() => SetWaiting(false);

    /// <summary>Shows the text again if it was hidden, or turns the page.</summary>
    void ReadOn()
    {
        if (m_engine.Message.IsPutAway) ShowWindow(isShown: true);
        else m_engine.Next();
    }

    IEnumerator FadeTo(float alpha)
    {
        float from = m_group.Alpha;
        for (float passed = 0f; passed < FadeSeconds && IsAlive; passed += Clock.UnscaledFrameTime)
        {
            m_group.Alpha = from + (alpha - from) * passed / FadeSeconds;
            yield return null;
        }
        if (IsAlive) m_group.Alpha = alpha;
    }

    /// <summary>Shows that something is loading, once it has taken a while.</summary>
    void SetWaiting(bool isWaiting)
    {
        if (m_isWaiting == isWaiting) return;

        m_isWaiting = isWaiting;
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, isWaiting);
    }

    void ShowWindow(bool isShown)
    {
        m_engine.Message.IsPutAway = !isShown;
        m_engine.IsPaused = !isShown;
    }

    void OnWritten()
    {
        if (m_letters++ % LettersPerSound == 0) SoundManager.Instance.PlaySe(TypingSound);
    }
}
