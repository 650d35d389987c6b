using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Every scene has one controller derived from this. It makes the scene's canvases, runs the start in a fixed order,
/// and lets frames and steps through only when that has finished.
/// <para>To write one: load in <see cref="ActStart"/>, read what the caller handed over in <see cref="ActBootAction"/>,
/// open the first page in <see cref="ActLateStart"/>, let go in <see cref="ActClose"/>.</para>
/// </summary>
public abstract partial class BaseScene : Component
{
    readonly WindowStateManager m_stateManager = new();
    readonly Dictionary<UICanvasType, SceneObject> m_nowUICanvas = [];
    readonly Queue<string> m_bootActionQueue = new();
    protected readonly List<Canvas> m_stateOrderInLayer = [];
    Action? m_showUIFunction;

    public enum ePreloadType { Title = 0, Home = 1, Game = 2, DontNeed = 3 }

    public SceneType SceneType { get; private set; }
    public SceneChangeType ChangeType { get; private set; }
    public bool IsFinishStartLoad { get; private set; }
    public eHomeStateData GetNowState => m_stateManager.GetNowState;

    /// <summary>Whether one tab has gone and the next one isn't there yet.</summary>
    public bool IsChangingState => m_stateManager.IsChanging;

    protected WindowStateManager GetStateManager => m_stateManager;

    public abstract ePreloadType PreloadType { get; }

    /// <summary>Whether the scene fades in by itself. The screen stays dark until then.</summary>
    public virtual bool BeginsDark => false;

    /// <summary>
    /// Whether the scene only waits for the next one. The scenery of its last page then stays until the end.
    /// </summary>
    public virtual bool IsOver => false;

    /// <summary>Results that fill the screen without being a page. Enter presses their yellow button too.</summary>
    public virtual SceneObject? LooseResults => null;

    /// <summary>
    /// Whether the back key is allowed during the tutorial, because in this scene it only closes open windows.
    /// </summary>
    public virtual bool HasSafeWayBack => false;

    /// <summary>Runs when the change into this scene is over and the screen is bright.</summary>
    public virtual void CompleteSceneChange() { }

    protected virtual IEnumerator ActStart() { yield return null; }
    protected virtual IEnumerator ActLateStart() { yield return null; }
    protected virtual void ActClose() { }
    protected virtual void ActDestroy() { }
    protected virtual void ActFixedUpdate() { }
    protected virtual void ActUpdate() { }
    protected virtual void ActOnApplicationPause(bool pause) { }
    protected virtual void ActOnApplicationFocus(bool hasFocus) { }

    /// <summary>
    /// Called when the player closes the game's window. True keeps it open, so that the scene can ask first.
    /// </summary>
    protected virtual bool ActOnApplicationClose() => false;
    protected virtual void ActCallStringFunction(WindowStateManager.SceneStateCmd stateData) { }
    protected virtual IEnumerator ActBootAction(string actionName) { yield break; }

    /// <summary>Hides what the scene shows besides its tabs, and returns an action that shows it again.</summary>
    protected virtual void ActHideUI(ref Action? showUIFunction) => showUIFunction = null;

    public void SetSceneType(SceneType sceneType, SceneChangeType changeType, Queue<string>? bootAction)
    {
        SceneType = sceneType;
        ChangeType = changeType;
        bool isAbove = changeType == SceneChangeType.Put;
        AddCanvas(UICanvasType.Main, "UICanvas", isAbove ? CanvasOrder.AboveMain : CanvasOrder.Main);
        AddCanvas(UICanvasType.Top, "UICanvasTop", isAbove ? CanvasOrder.AboveTop : CanvasOrder.Top);
        AddCanvas(UICanvasType.Bottom, "UICanvasBottom",
            isAbove ? CanvasOrder.AboveBackground : CanvasOrder.Background);
        AddCanvas(UICanvasType.TopPopup, "UICanvasPopupTop",
            isAbove ? CanvasOrder.AboveTopPopup : CanvasOrder.TopPopup);
        ReturnThisScene();
        while (bootAction != null && bootAction.TryDequeue(out var action)) m_bootActionQueue.Enqueue(action);
    }

    /// <summary>Lets pages open on this scene's canvases again, after another scene has closed above it.</summary>
    public void ReturnThisScene()
    {
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.Main, GetUICanvas(UICanvasType.Main));
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.TopPopup,
            GetUICanvas(UICanvasType.TopPopup));
    }

    /// <summary>The parent of pages and widgets on a canvas. It is created on first use.</summary>
    public SceneObject GetUICanvas(UICanvasType type)
    {
        if (!Life.IsAlive(m_nowUICanvas.GetValueOrDefault(type)))
            AddCanvas(type, "UICanvas" + type, type.GetOrderInLayer());
        return m_nowUICanvas[type].Find(CanvasManager.CanvasContentName)!;
    }

    /// <summary>Runs the whole start; the scene changer waits for it.</summary>
    public IEnumerator Setup()
    {
        BindInput();
        if (PreloadType != ePreloadType.DontNeed) yield return NeededContent.LoadFolder("UI/Icon");
        yield return GeneralResourceLoader.Instance.Preload(cPreloadResourceList.PreloadResources);
        yield return ActStart();
        while (m_bootActionQueue.TryDequeue(out var action)) yield return ActBootAction(action);
        yield return ActLateStart();
        IsFinishStartLoad = true;
    }

    public IEnumerator Close()
    {
        UnbindInput();
        yield return m_stateManager.CallEndStateFunction();
        ActClose();
    }

    public void CallStringFunction(WindowStateManager.SceneStateCmd stateData) => ActCallStringFunction(stateData);

    /// <summary>
    /// Changes to another tab with one of the next steps. Of several calls before that, the last one counts.
    /// </summary>
    public void ChangeState(WindowStateManager.SceneStateCmd state) => m_stateManager.ChangeState(state);

    public IDisposable SubscribeWindowStateManager(Action<WindowStateManager.Event> onNext) =>
        m_stateManager.Subject.Subscribe(onNext);

    /// <summary>Whether all UI is hidden, so that the player sees only the scene.</summary>
    protected bool IsUIHidden { get; private set; }

    public void HideUI()
    {
        // A second page would remember that everything was hidden, and the UI would never come back.
        if (IsUIHidden) return;

        IsUIHidden = true;
        ActHideUI(ref m_showUIFunction);
        m_stateManager.SetActiveObjects(false);
    }

    public void ShowUI()
    {
        IsUIHidden = false;
        m_showUIFunction?.Invoke();
        m_stateManager.SetActiveObjects(true);
    }

    /// <summary>The highest order among the home states' canvases that are switched on.</summary>
    public int GetActiveOrderInLayer() =>
        m_stateOrderInLayer.Where(static canvas => canvas.Object.IsEffective).Max(static canvas => canvas.Order);

    protected override void OnCreate()
    {
        GameHost.Running.PauseChanged += ActOnApplicationPause;
        GameHost.Running.FocusChanged += ActOnApplicationFocus;
        GameHost.Running.Closing += ActOnApplicationClose;
        if (SceneChanger.Exists) SceneChanger.Instance.CompleteSceneLoad(this);
        else Log.Error("SceneChanger is not create instance");
    }

    protected override void OnFrame()
    {
        if (!IsFinishStartLoad) return;

        m_stateManager.ActUpdate();
        ActUpdate();
    }

    protected override void OnStep()
    {
        if (!IsFinishStartLoad) return;

        m_stateManager.ActFixedUpdate();
        ActFixedUpdate();
    }

    protected override void OnDestroy()
    {
        GameHost.Running.PauseChanged -= ActOnApplicationPause;
        GameHost.Running.FocusChanged -= ActOnApplicationFocus;
        GameHost.Running.Closing -= ActOnApplicationClose;
        ActDestroy();
    }

    void AddCanvas(UICanvasType type, string name, int order) =>
        m_nowUICanvas[type] = CanvasManager.SetupCanvas(Object, name, order).Object;
}
