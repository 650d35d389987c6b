using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Changes between scenes. One base scene is active; others can be put above it and taken away. Only a Move is guarded:
/// while it runs, another Move or a Take is refused.
/// </summary>
public sealed class SceneChanger : SceneSingleton<SceneChanger>
{
    const string LoadingCanvasPath = "UI/Common/Common_LoadingCanvas.prefab";

    readonly Dictionary<SceneType, Queue<string>> m_command = [];
    readonly Queue<BaseScene> m_pushScene = new();
    BaseScene? m_baseScene;
    BaseScene? m_setupScene;
    bool m_isSceneLoading;
    Action? m_takeFinishFunction;

    /// <summary>Whether a Move is running.</summary>
    public bool IsChanging { get; private set; }

    /// <summary>
    /// The scene that lies above the base scene, or else the base scene. Null only before the first one.
    /// </summary>
    public BaseScene GetNowScene() => m_pushScene.TryPeek(out var pushed) ? pushed : m_baseScene!;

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
    public void CompleteSceneLoad(BaseScene scene)
    {
        m_setupScene = scene;
        m_isSceneLoading = false;
    }

    void Change(SceneType next, SceneChangeType type, string[] bootAction)
    {
        m_command.Clear();
        if (bootAction.Length > 0) m_command[next] = new Queue<string>(bootAction);
        StartRoutine(ExecChange(next, type));
    }

    IEnumerator ExecChange(SceneType next, SceneChangeType type)
    {
        bool isMove = type == SceneChangeType.Move;
        bool isDark = false;
        SceneObject? loadingCanvas = null;
        if (isMove) IsChanging = true;
        try
        {
            yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(LoadingCanvasPath,
                template => loadingCanvas = template?.Copy());
            loadingCanvas?.MakePersistent();
            if (loadingCanvas?.Find("UICanvas") is { } canvas)
                CanvasManager.SetupCanvas(canvas, CanvasOrder.SceneChange);

            if (isMove)
            {
                // Before the first scene the screen is dark already.
                if (Life.IsAlive(m_baseScene)) yield return CanvasCoverManager.Instance.FadeInScreenAsync(null);
                CanvasCoverManager.Instance.SetActiveCover(next.GetLoadingCover(), true);
                isDark = true;
                yield return CloseAll();
            }
            while (WindowPageManager.Instance.IsPlayingPage()) yield return null;

            yield return Load(next, type);
            var scene = m_setupScene!;
            m_setupScene = null;
            scene.SetSceneType(next, type, m_command.GetValueOrDefault(next));
            if (type == SceneChangeType.Put) m_pushScene.Enqueue(scene);
            else m_baseScene = scene;
            // Nothing refers to the previous scene any more, so its assets can be unloaded.
            if (isMove) yield return GeneralResourceLoader.Instance.UnloadUnusedAssets();
            yield return isMove ? scene.Setup() : StartAbove(scene);

            if (isMove)
            {
                isDark = false;
                CanvasCoverManager.Instance.SetActiveCover(next.GetLoadingCover(), false);
                if (scene.BeginsDark) CanvasCoverManager.Instance.FadeOutScreen(null);
                else yield return CanvasCoverManager.Instance.FadeOutScreenAsync(null);
            }
            if (scene.IsAlive) scene.CompleteSceneChange();
        }
        finally
        {
            // After an error the screen must not stay dark, so that the player can go back to the title.
            if (isDark)
            {
                CanvasCoverManager.Instance.SetActiveCover(next.GetLoadingCover(), false);
                CanvasCoverManager.Instance.FadeOutScreen(null);
            }
            loadingCanvas?.Destroy();
            if (isMove) IsChanging = false;
        }
    }

    IEnumerator CloseAll()
    {
        WindowPageManager.Instance.CloseAllPage();
        m_takeFinishFunction = null;
        while (m_pushScene.TryDequeue(out var above)) yield return above.Close();
        if (Life.IsAlive(m_baseScene)) yield return m_baseScene.Close();
    }

    /// <summary>Loads the new scene, and ends when its controller has reported itself.</summary>
    IEnumerator Load(SceneType next, SceneChangeType type)
    {
        m_isSceneLoading = true;
        yield return GameHost.Running.Scenes.Load(next.GetSceneName(), adding: type == SceneChangeType.Put);
        while (m_isSceneLoading) yield return null;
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
        var finish = m_takeFinishFunction;
        m_takeFinishFunction = null;
        finish?.Invoke();
    }
}
