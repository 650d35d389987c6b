using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>What the reader sees and touches around a story.</summary>
public sealed class RendanScenarioMain : Component
{
    const float FadeSeconds = 0.25f;
    const int TypingSound = 200008;

    /// <summary>Only every third letter is heard.</summary>
    const int LettersPerSound = 3;

    [Template] ScenarioEngine m_engine = null!;
    [Template] ScenarioBacklog m_backlog = null!;
    [Template] StoryGallery m_gallery = null!;
    [Template] StorySlots m_slots = null!;
    [Template] FadeGroup m_group = null!;

    /// <summary>Holds the buttons, which go with the text when the reader wants to see the picture.</summary>
    [Template] SceneObject m_buttons = null!;
    [Template] Toggle m_checkSkip = null!;
    [Template] Toggle m_checkAuto = null!;

    int m_letters;
    bool m_isInit;

    AdvScene Scene => Object.GetAbove<AdvScene>()!;

    /// <summary>Tells the engine's next scene.</summary>
    /// <param name="position">The line to go on with.</param>
    public void OpenStartGame(int position = 0)
    {
        m_gallery.Back();
        m_slots.Back();
        m_engine.Config.IsSkip = false;
        m_engine.StartGame(position);
        m_isInit = true;
    }

    /// <summary>Tells a scene again, and then goes on with the present one.</summary>
    public void OpenSceneGallery(string scenarioLabel) => Scene.TellFromGallery(scenarioLabel);

    /// <summary>Fades everything out, so that the scene below comes back softly.</summary>
    public IEnumerator Close()
    {
        m_engine.Config.IsSkip = false;
        CanvasCoverManager.Instance.SetAdvCover(false);
        for (float left = FadeSeconds; left > 0f && IsAlive; left -= Clock.UnscaledFrameTime)
        {
            m_group.Alpha = left / FadeSeconds;
            yield return null;
        }
        if (IsAlive) m_group.Alpha = 0f;
    }

    public void ToggleBacklog()
    {
        if (m_engine.Message.IsPutAway)
        {
            ShowWindow(isShown: true);
            return;
        }
        if (m_gallery.Object.IsActive) m_gallery.Back();
        else if (m_slots.Object.IsActive) m_slots.Back();
        else if (m_backlog.Object.IsActive) m_backlog.Back();
        else m_backlog.Open(m_engine);
    }

    public void OnTapSkip(bool isOn) => m_engine.Config.IsSkip = isOn;
    public void OnTapAuto(bool isOn) => m_engine.Config.IsAutoPage = isOn;

    /// <summary>Lets the reader keep the place in a slot. The gallery has none to keep.</summary>
    public void OnTapSave()
    {
        if (!Scene.IsInGallery) m_slots.OpenSave();
    }

    public void OnTapLoad()
    {
        if (!Scene.IsInGallery) m_slots.OpenLoad();
    }

    /// <summary>Keeps the place in the story at once. The gallery has none to keep.</summary>
    public void OnTapQSave()
    {
        if (Scene.IsInGallery) return;

        m_engine.Config.IsSkip = false;
        Scene.SavePlace();
    }

    /// <summary>Goes on at the place that was kept.</summary>
    public void OnTapQLoad()
    {
        if (Scene.IsInGallery) return;

        m_engine.Config.IsSkip = false;
        Scene.LoadPlace();
    }

    public void OnTapHide() => ShowWindow(isShown: false);

    /// <summary>Brings the text back, or goes on.</summary>
    public void OnTapScreen()
    {
        if (m_engine.Message.IsPutAway) ShowWindow(isShown: true);
        else m_engine.Next();
    }

    protected override void OnCreate() => m_engine.Message.Written += OnWritten;

    protected override void OnLateFrame()
    {
        m_checkSkip.SetSilently(m_engine.Config.IsSkip);
        m_checkAuto.SetSilently(m_engine.Config.IsAutoPage);
        if (!m_isInit || m_engine.IsLoading) return;

        // From now on the story itself covers the scene below.
        m_isInit = false;
        CanvasCoverManager.Instance.SetAdvCover(false);
    }

    void ShowWindow(bool isShown)
    {
        m_engine.Message.IsPutAway = !isShown;
        m_engine.IsPaused = !isShown;
        m_buttons.IsActive = isShown;
    }

    void OnWritten()
    {
        if (m_letters++ % LettersPerSound == 0) SoundManager.Instance.PlaySe(TypingSound);
    }
}
