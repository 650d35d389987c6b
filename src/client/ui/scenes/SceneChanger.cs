using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Changes between scenes. One base scene is active; others can be put above it and taken away. Only a Move is guarded:
/// while it runs, another Move or a Take is refused.
/// </summary>
public sealed class SceneChanger : SceneSingleton<SceneChanger>
{
    internal const string LoadingCanvasPath = "UI/Common/Common_LoadingCanvas.prefab";

    readonly Dictionary<SceneType, Queue<string>> m_command = [];
    readonly Queue<BaseScene> m_pushScene = new();
    BaseScene? m_baseScene;

    /// <summary>The controller of a scene that has just loaded.</summary>
    BaseScene? m_setupScene;
    SceneObject? m_loadingCanvas;
    Action? m_takeFinishFunction;

    /// <summary>Whether a Move is running.</summary>
    public bool IsChanging { get; private set; }

    /// <summary>Whether all touches are blocked, because a scene is being left or entered.</summary>
    public bool BlocksTouches => Life.IsAlive(m_loadingCanvas);

    /// <summary>Whether another scene lies above the base scene and its pages.</summary>
    public bool HasSceneAbove => m_pushScene.Count > 0;

    /// <summary>
    /// The scene that lies above the base scene, or else the base scene. Null only before the first one.
    /// </summary>
    public BaseScene GetNowScene() => m_pushScene.TryPeek(out var pushed) ? pushed : m_baseScene!;

    /// <summary>
    /// Starts a routine that goes on when its page closes, and ends with the present scene. Use it for everything that
    /// waits for the player, because players who have left the scene never answer.
    /// </summary>
    public Routine? StartInScene(IEnumerator code) => GetNowScene().StartRoutine(code);

    public void MoveScene(SceneType next, params string[] bootAction)
    {
        Log.Info($"Move:{next}");
        if (IsChanging)
        {
            Log.Error($"error: scene change multipul{(Life.IsAlive(m_baseScene) ? m_baseScene.Name : "null")} "
                + $"next:{next} count:{m_pushScene.Count}");
            return;
        }
        Change(next, SceneChangeType.Move, bootAction);
    }

    public void PutScene(SceneType next, params string[] bootAction) => Change(next, SceneChangeType.Put, bootAction);

    public void TakeScene()
    {
        if (IsChanging) Log.Error("error: scene change multipul");
        else StartRoutine(ExecTake());
    }

    /// <summary>Sets a callback that comes once, after the next Take.</summary>
    public void SetTakeFinishFunction(Action? takeFinishFunction) => m_takeFinishFunction = takeFinishFunction;

    public void CallStringFunction(WindowStateManager.SceneStateCmd stateData) =>
        m_baseScene!.CallStringFunction(stateData);

    /// <summary>Called by the controller of a new scene when it is created.</summary>
    public void CompleteSceneLoad(BaseScene scene) => m_setupScene = scene;

    void Change(SceneType next, SceneChangeType type, string[] bootAction)
    {
        m_command.Clear();
        if (bootAction.Length > 0) m_command[next] = new Queue<string>(bootAction);
        StartRoutine(type == SceneChangeType.Move ? ExecMove(next) : WithLoadingCanvas(ExecPut(next)));
    }

    IEnumerator ExecMove(SceneType next)
    {
        IsChanging = true;
        try { yield return WithLoadingCanvas(Replace(next)); }
        finally { IsChanging = false; }
    }

    IEnumerator ExecPut(SceneType next)
    {
        BaseScene? scene = null;
        yield return Load(next, SceneChangeType.Put, loaded => m_pushScene.Enqueue(scene = loaded));
        yield return StartAbove(scene!);
        if (scene!.IsAlive) scene.CompleteSceneChange();
    }

    /// <summary>Shows a canvas of its own in front of everything while scenes change.</summary>
    IEnumerator WithLoadingCanvas(IEnumerator change)
    {
        SceneObject? loadingCanvas = null;
        try
        {
            yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(LoadingCanvasPath, template =>
            {
                if (template == null) return;

                // A story may begin above a scene that is still being entered, whose canvas would block its touches.
                m_loadingCanvas?.Destroy();
                m_loadingCanvas = loadingCanvas = template.Copy();
                loadingCanvas.MakePersistent();
                CanvasManager.SetupCanvas(loadingCanvas, "UICanvas", CanvasOrder.SceneChange);
            });
            yield return change;
        }
        finally { loadingCanvas?.Destroy(); }
    }

    /// <summary>Closes all scenes and starts the next one while the screen is dark.</summary>
    IEnumerator Replace(SceneType next)
    {
        var covers = CanvasCoverManager.Instance;
        if (Life.IsAlive(m_baseScene)) yield return covers.FadeInScreenAsync(null);
        else covers.DarkenScreen();
        covers.SetActiveCover(next.GetLoadingCover(), true);
        bool isDark = true;
        try
        {
            yield return CloseAll();
            yield return Load(next, SceneChangeType.Move, loaded => m_baseScene = loaded);
            // Nothing refers to the previous scene any more, so its assets can be unloaded.
            yield return GeneralResourceLoader.Instance.UnloadUnusedAssets();
            var scene = m_baseScene!;
            yield return scene.Setup();

            isDark = false;
            covers.SetActiveCover(next.GetLoadingCover(), false);
            if (!scene.BeginsDark) yield return covers.FadeOutScreenAsync(null);
            if (scene.IsAlive) scene.CompleteSceneChange();
        }
        finally
        {
            // After an error the screen must not stay dark, so that the player can go back to the title.
            if (isDark)
            {
                covers.SetActiveCover(next.GetLoadingCover(), false);
                covers.FadeOutScreen(null);
            }
        }
    }

    IEnumerator CloseAll()
    {
        WindowPageManager.Instance.CloseAllPage();
        m_takeFinishFunction = null;
        while (m_pushScene.TryDequeue(out var above)) yield return above.Close();
        if (Life.IsAlive(m_baseScene)) yield return m_baseScene.Close();
    }

    /// <summary>Loads a scene as soon as no page moves any more, and waits until its controller exists.</summary>
    IEnumerator Load(SceneType next, SceneChangeType type, Action<BaseScene> loaded)
    {
        while (WindowPageManager.Instance.IsPlayingPage()) yield return null;

        yield return GameHost.Running.Scenes.Load(next.GetSceneName(), adding: type == SceneChangeType.Put);
        while (m_setupScene == null) yield return null;

        var scene = m_setupScene;
        m_setupScene = null;
        scene.SetSceneType(next, type, m_command.GetValueOrDefault(next));
        loaded(scene);
    }

    /// <summary>
    /// Starts a scene above the present one. If that fails, it is taken away again, because it would keep all touches.
    /// </summary>
    IEnumerator StartAbove(BaseScene scene)
    {
        var start = StartRoutine(scene.Setup())!;
        while (start.IsRunning) yield return null;
        if (!start.IsDone && m_pushScene.Contains(scene)) yield return ExecTake();
    }

    IEnumerator ExecTake()
    {
        var taken = m_pushScene.Dequeue();
        var name = taken.SceneType.GetSceneName();
        yield return taken.Close();
        yield return GameHost.Running.Scenes.Unload(name);

        GetNowScene().ReturnThisScene();
        PointerSystem.Current.LastClick.NoticeView();
        var finish = m_takeFinishFunction;
        m_takeFinishFunction = null;
        finish?.Invoke();
    }
}
