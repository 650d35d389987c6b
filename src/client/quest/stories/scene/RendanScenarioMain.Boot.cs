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

    static readonly Dictionary<BootType, Func<RendanScenarioMain, IEnumerator?>> Boots = new()
    {
        [BootType.Start] = static view => view.StartAt(view.m_engine.StartLabel),
        [BootType.Load] = static view => view.Scene.LoadPlace(view.m_loadData),
        [BootType.SceneGallery] = static view => view.Scene.TellFromGallery(view.m_scenarioLabel),
        [BootType.StartLabel] = static view => view.StartAt(view.m_scenarioLabel),
    };

    /// <summary>What will be told next. At the beginning that is the first scene.</summary>
    BootType m_bootType = BootType.Start;
    string m_scenarioLabel = "";
    StorySave m_loadData = new();
    Routine? m_opening;

    StoryWindowBase[] Windows => [m_question, m_gallery, m_saveLoad, m_config];

    public void OpenStartGame() => Open(BootType.Start);

    public void OpenStartLabel(string label)
    {
        m_scenarioLabel = label;
        Open(BootType.StartLabel);
    }

    public void OpenLoadGame(StorySave loadData)
    {
        m_loadData = loadData;
        Open(BootType.Load);
    }

    public void OpenSceneGallery(string scenarioLabel)
    {
        m_scenarioLabel = scenarioLabel;
        Open(BootType.SceneGallery);
    }

    void Open(BootType type)
    {
        foreach (var window in Windows) window.Back();
        m_engine.Config.IsSkip = false;
        m_capture = null;
        m_opening?.Stop();
        m_bootType = type;
        m_opening = StartRoutine(CoWaitOpen());
    }

    IEnumerator CoWaitOpen()
    {
        yield return Boots[m_bootType](this);
        while (m_engine.IsLoading) yield return null;

        m_bootType = BootType.Default;
        ShowPlaces();
        // From now on the story itself hides the scene below.
        CanvasCoverManager.Instance.SetAdvCover(false);
        if (m_group.Alpha < 1f) yield return FadeTo(1f);
    }

    IEnumerator? StartAt(string label)
    {
        m_engine.StartLabel = label;
        m_engine.StartGame();
        return null;
    }
}
