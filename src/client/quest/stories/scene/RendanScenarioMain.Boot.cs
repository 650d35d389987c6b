using System.Collections;

namespace kvo.client.quest;

/// <summary>Starts scenes.</summary>
public sealed partial class RendanScenarioMain
{
    /// <summary>What will be told next.</summary>
    enum BootType
    {
        /// <summary>Nothing new: the present scene continues.</summary>
        Default = 0,

        /// <summary>The first scene of the scenario player.</summary>
        Start = 1,

        /// <summary>A place that the reader has kept.</summary>
        Load = 2,

        /// <summary>A scene from the gallery; the present one continues afterwards.</summary>
        SceneGallery = 3,

        /// <summary>The scene with a certain label.</summary>
        StartLabel = 4,
    }

    /// <summary>What will be told next. At the beginning that is the first scene.</summary>
    BootType m_bootType = BootType.Start;
    Routine? m_opening;

    StoryWindowBase[] Windows => [m_question, m_gallery, m_saveLoad, m_config];

    public void OpenStartGame() => Open(BootType.Start, StartAt(m_engine.StartLabel));
    public void OpenStartLabel(string label) => Open(BootType.StartLabel, StartAt(label));
    public void OpenLoadGame(StorySave loadData) => Open(BootType.Load, Scene.LoadPlace(loadData));
    public void OpenSceneGallery(string scenarioLabel) =>
        Open(BootType.SceneGallery, Scene.TellFromGallery(scenarioLabel));

    void Open(BootType type, IEnumerator begin)
    {
        foreach (var window in Windows) window.Back();
        m_engine.Config.IsSkip = false;
        m_capture = null;
        m_opening?.Stop();
        m_bootType = type;
        m_opening = StartRoutine(CoWaitOpen(begin));
    }

    IEnumerator CoWaitOpen(IEnumerator begin)
    {
        yield return begin;
        while (m_engine.IsLoading) yield return null;

        m_bootType = BootType.Default;
        ShowPlaces();
        // From now on the story itself hides the scene below.
        CanvasCoverManager.Instance.SetAdvCover(false);
        if (m_group.Alpha < 1f) yield return FadeTo(1f);
    }

    IEnumerator StartAt(string label)
    {
        m_engine.StartLabel = label;
        m_engine.StartGame();
        yield return null;
    }
}
