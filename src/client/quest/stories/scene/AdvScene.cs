using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>
/// Tells stories above any other scene. It loads all books, tells them one after the other, and closes.
/// </summary>
public sealed partial class AdvScene : BaseScene
{
    const string ChapterPath = "ScenarioChapter/{0}.chapter/{0}.chapter.asset";
    const string BookPath = "ScenarioChapter/{0}.book/{0}.book.asset";
    const string RestrictedMark = "RESTRICTED";

    [Template] ScenarioEngine m_engine = null!;
    [Template] RendanScenarioMain m_main = null!;

    /// <summary>How long the music of the scene below takes to end, in seconds.</summary>
    [Template] float m_bgmFadeSecond = 1f;

    readonly Queue<string> m_scenarioNames = [];
    int m_oldBgmId = -1;
    bool m_isEnding;

    public override ePreloadType PreloadType => ePreloadType.DontNeed;
    public override bool HasSafeWayBack => true;

    /// <summary>
    /// Whether a window lies over the story, such as the question before the player closes the game. A page of the home
    /// that was still loading when the story began lies behind it, and nobody can close it.
    /// </summary>
    internal bool IsCovered => WindowPageManager.Instance.FrontPage is { } page
        && page.Object.GetAbove<AdvScene>() == this
        && page.Get<Canvas>() is not { HasOwnOrder: true, Order: < CanvasOrder.AboveMain };

    /// <summary>Whether the window is minimised. A story that turns its pages by itself waits then.</summary>
    internal bool IsMinimized { get; private set; }

    protected override void OnCreate()
    {
        // The battlefield stays visible behind the story from its first frame on.
        if (IsAboveBattle) m_main.ShowBelow();
        base.OnCreate();
    }

    protected override IEnumerator ActBootAction(string actionName)
    {
        CanvasCoverManager.Instance.SetAdvCover(IsBootCanvasCover);
        m_engine.CanSave = !IsAboveBattle;
        ScenarioCast? cast = null;
        yield return Load<ScenarioCast>(ChapterPath, "config", loaded => cast = loaded);
        List<ScenarioBook> books = [];
        yield return LoadBooks(JsonMapper.Read<BootScenarioData>(actionName).scenarioNames, books);
        StoryOptions.Apply(m_engine.Config);
        m_engine.Ended += OnScenarioEnd;
        TakeBooks(cast ?? new ScenarioCast(), books);
        if (books.Count > 0) m_main.OpenStartGame();
    }

    protected override IEnumerator ActLateStart()
    {
        m_oldBgmId = SoundManager.Instance.GetCurrentBgm();
        if (m_oldBgmId != -1 && IsBgmStop) SoundManager.Instance.ChangeBgm(0, m_bgmFadeSecond);
        yield break;
    }

    protected override void ActClose()
    {
        m_engine.Unload();
        CanvasCoverManager.Instance.SetAdvCover(false);
        if (m_oldBgmId != -1 && IsBgmStop && IsRestartBgm)
            SoundManager.Instance.UpdateBgm(m_oldBgmId, 0f, endCallBack: null, isLoadOnly: false);
    }

    protected override void ActDestroy() => s_isTelling = false;

    protected override void ActOnApplicationPause(bool pause) => IsMinimized = pause;

    /// <summary>The back key doesn't leave a story. It opens and closes the list of what was said so far.</summary>
    protected override bool ActOnBackFunction()
    {
        if (!IsCovered || !WindowPageManager.Instance.BackAction()) m_main.ToggleBacklog();
        return true;
    }

    static Routine? Load<T>(string path, string name, Action<T?> loaded) where T : class =>
        GeneralResourceLoader.Instance.LoadAssetAsync(string.Format(null, path, name), loaded);

    /// <summary>Loads the books of the stories. One that can't be loaded is left out, and the log names it.</summary>
    static IEnumerator LoadBooks(IEnumerable<string> names, List<ScenarioBook> books)
    {
        foreach (string name in names)
            yield return Load<ScenarioBook>(BookPath, name, book =>
            {
                if (book != null) books.Add(book);
            });
    }

    /// <summary>Hands the books to the scenario player, which begins with the first one.</summary>
    void TakeBooks(ScenarioCast cast, List<ScenarioBook> books)
    {
        m_scenarioNames.Clear();
        foreach (var book in books) m_scenarioNames.Enqueue(book.label);
        m_engine.Load(cast, books, static need => new ExpandRendanFileAssetBase(need), LoadFailed);
        if (m_scenarioNames.TryDequeue(out string? first)) m_engine.StartLabel = first;
    }

    void OnScenarioEnd()
    {
        if (m_engine.Book is { } told) StoryGallery.Remember(told.label);
        if (m_leftPlace != null)
        {
            m_main.OpenLoadGame(m_leftPlace);
            return;
        }
        while (m_scenarioNames.TryDequeue(out string? next))
        {
            if (next.Contains(RestrictedMark, StringComparison.Ordinal)) continue;

            CanvasManager.Instance.StartRoutine(Reload(next));
            return;
        }
        EndScene();
    }

    /// <summary>
    /// The end of a scenario is reported while the player is still ending it, so the next one begins a frame later.
    /// </summary>
    IEnumerator Reload(string name)
    {
        yield return null;
        if (IsAlive) m_main.OpenStartLabel(name);
    }

    void LoadFailed()
    {
        IsMissed = true;
        EndScene();
    }

    void EndScene()
    {
        if (m_isEnding) return;

        m_isEnding = true;
        CanvasManager.Instance.StartRoutine(ExecEnd());
    }

    IEnumerator ExecEnd()
    {
        // This scene can't be removed while scenes are changing or while it is still starting.
        while (IsAlive && (SceneChanger.Instance.IsChanging || !IsFinishStartLoad)) yield return null;
        if (IsAlive) yield return m_main.Close();
        // A question that lies over the story would disappear with it, without an answer.
        while (IsAlive && IsCovered) yield return null;
        if (IsAlive) SceneChanger.Instance.TakeScene();
    }
}
