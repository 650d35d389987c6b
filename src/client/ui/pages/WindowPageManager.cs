namespace kvo.client.ui;

/// <summary>
/// Opens and closes the pages of all screens. Create a page from its template with <see cref="CreateWindowAsync"/>,
/// set it up in the callback, and open it there in a layer with its adjuncts. <see cref="OpenDialog"/> does all of
/// this for the usual dialog.
/// </summary>
public sealed class WindowPageManager : SceneSingleton<WindowPageManager>
{
    /// <summary>What can accompany a page.</summary>
    public enum Adjunct
    {
        None = -1,
        BackButton = 0,

        /// <summary>A dimmed panel behind a dialog. A touch on it works like the back key.</summary>
        PanelBack = 1,
        PanelBackNoTouch = 2,
        DialogPattern = 3,
        BackAndHeaderTitle = 4,
        HeaderTitle = 5,
        Max = 6,
    }

    public enum AdjunctBase { BackButton = 0, PanelBack = 1, HeaderTitle = 2 }

    public sealed class cAdjunctObjectData
    {
        public AdjunctBase m_adjunct;
        public bool m_isFront;
        public WindowPageObjectData m_object = null!;
    }

    static readonly Dictionary<Adjunct, AdjunctBase[]> Adjuncts = new()
    {
        [Adjunct.BackButton] = [AdjunctBase.BackButton],
        [Adjunct.PanelBack] = [AdjunctBase.PanelBack],
        [Adjunct.PanelBackNoTouch] = [AdjunctBase.PanelBack],
        [Adjunct.DialogPattern] = [AdjunctBase.PanelBack, AdjunctBase.BackButton],
        [Adjunct.BackAndHeaderTitle] = [AdjunctBase.HeaderTitle, AdjunctBase.BackButton],
        [Adjunct.HeaderTitle] = [AdjunctBase.HeaderTitle],
    };

    /// <summary>Layers whose canvas a scene creates with the first page. All scenes begin with the others.</summary>
    static readonly Dictionary<WindowPageController.ParentType, UICanvasType> LaterLayers = new()
    {
        [WindowPageController.ParentType.Result] = UICanvasType.BattleResult,
        [WindowPageController.ParentType.UnitDetail] = UICanvasType.TopUnitDetail,
    };

    [Template] List<cAdjunctObjectData> m_adjunctObjects = [];
    readonly WindowPageController m_windowPageController = new();
    eHomeStateData m_state;

    /// <summary>The load of the page that was asked for last; null if it was in stock.</summary>
    public Routine? NewestLoad { get; private set; }

    public void OpenPage(WindowPage page, Adjunct adjunct, WindowPageController.ParentType parentType,
        bool immediately = false) =>
        OpenPage(page, -1, adjunct, parentType, immediately);

    public void OpenPage(WindowPage page, WindowPageController.ParentType parentType, bool immediately = false) =>
        OpenPage(page, -1, Adjunct.None, parentType, immediately);

    public void OpenPage(WindowPage page, int hierarchy, Adjunct adjunct, WindowPageController.ParentType parentType,
        bool immediately)
    {
        if (LaterLayers.TryGetValue(parentType, out var canvas))
            SetPageParent(parentType, SceneChanger.Instance.GetNowScene().GetUICanvas(canvas));
        m_windowPageController.RegistOpenPage(page, hierarchy,
            opened => AttachAdjuncts(opened, adjunct, parentType), parentType);
        if (immediately) Action();
    }

    public void ClosePage(int hierarchy) => m_windowPageController.RegistClosePage(hierarchy);

    public void CloseAllPage()
    {
        ClosePage(0);
        Action();
    }

    /// <summary>Lets the open pages handle the back key. False when none needs it.</summary>
    public bool BackAction() => m_windowPageController.BackPage();

    public void Action() => m_windowPageController.Action();

    public bool IsPlayingPage() => m_windowPageController.IsPlaying;
    public bool IsOpened(Type pageType) => m_windowPageController.IsOpened(pageType);

    /// <summary>Short messages move aside for the front page, but not while a story is told above it.</summary>
    public Vector2 ToastShift =>
        SceneChanger.Instance.HasSceneAbove ? default : m_windowPageController.ToastShift;

    public WindowPage? FrontPage => m_windowPageController.FrontPage;
    public bool IsAnyOpened() => m_windowPageController.IsAnyOpened;
    public WindowPageController.ParentType DialogLayer => m_windowPageController.DialogLayer;
    public SceneObject GetWindowParent() => m_windowPageController.GetWindowParent();
    public SceneObject? GetWindowParent(WindowPageController.ParentType parentType) =>
        m_windowPageController.GetWindowParent(parentType);
    public void SetPageParent(WindowPageController.ParentType parentType, SceneObject parent) =>
        m_windowPageController.SetPageParent(parentType, parent);

    /// <summary>Sets the tab whose title new pages show.</summary>
    public void SetWindowState(eHomeStateData state) => m_state = state;

    public WindowPageObjectData? GetAdjunct(WindowPage page, AdjunctBase kind) =>
        page.PageData?.Adjuncts.GetValueOrDefault(kind);

    public WindowPageObjectData? GetPanelBack(WindowPage page) => GetAdjunct(page, AdjunctBase.PanelBack);

    /// <summary>
    /// The usual way to open a page: loads its template, lets <paramref name="setup"/> fill it, and shows it over a
    /// dimmed panel. Nothing opens if the player has left the screen meanwhile.
    /// </summary>
    /// <param name="onlyOnce">Whether nothing opens while a page of this class is open already.</param>
    /// <param name="layer">Null for the layer in which the dialog is in front of the open pages.</param>
    /// <param name="order">The order of the page's own canvas, see <see cref="CanvasOrder"/>; null for that of the
    /// template.</param>
    /// <param name="dropped">Called when nothing opens.</param>
    public Routine? OpenDialog<T>(string path, Action<T>? setup = null, bool onlyOnce = false,
        WindowPageController.ParentType? layer = null, int? order = null, Action? dropped = null)
        where T : WindowCreatePage =>
        CreateWindowAsync<T>(path, page =>
        {
            if (order is { } value) page.SetCanvasOrder(value);
            setup?.Invoke(page);
            page.OpenAsDialog(layer);
        }, ignoreIfStateChanged: true, ignoreIfExists: onlyOnce, dropped: dropped);

    /// <summary>
    /// For pages that aren't opened at once, or not as dialogs. Loads a page's template and passes a copy to <paramref
    /// name="callback"/>, which sets it up and opens it. If the player has left the state, the page is open already,
    /// its template is missing or the callback fails, <paramref name="dropped"/> is called.
    /// </summary>
    public Routine? CreateWindowAsync<T>(string path, Action<T> callback, bool ignoreIfStateChanged,
        bool ignoreIfExists = false, bool withLoadingCover = false, Action? dropped = null) where T : WindowPage
    {
        if (ignoreIfExists && IsOpened(typeof(T)))
        {
            dropped?.Invoke();
            return null;
        }
        var watch = new StateWatch();
        // Otherwise the player could leave the page below, or open a second one, before this one appears.
        var cover = withLoadingCover ? CanvasCoverManager.Type.LoadingText : CanvasCoverManager.Type.Connecting;
        CanvasCoverManager.Instance.SetActiveCover(cover, true);
        return NewestLoad = GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template =>
        {
            CanvasCoverManager.Instance.SetActiveCover(cover, false);
            watch.Dispose();
            if (template == null) cToastTypeExpand.SayNotLoaded();
            if (template == null || ignoreIfExists && IsOpened(typeof(T)) || ignoreIfStateChanged && watch.HasLeft)
                dropped?.Invoke();
            else SetUp(CopyWindow<T>(template), callback, dropped);
        });
    }

    public T CopyWindow<T>(SceneObject template) where T : WindowPage => template.Copy(GetWindowParent()).GetOrAdd<T>();

    public T CreateEmptyWindow<T>(string name) where T : WindowPage =>
        new SceneObject(name, GetWindowParent()).Add<T>();

    protected override void OnFirstFrame()
    {
        // Clicks are reported by the template's buttons, presses and releases by this.
        foreach (var func in (InputManager.Func[])[InputManager.Func.Down, InputManager.Func.Pushing])
            InputManager.Instance.AddCall(func, senderName =>
            {
                m_windowPageController.ReportToTopPage(func, senderName);
                return false;
            });
    }

    protected override void OnStep()
    {
        if (Clock.Scale != 0f) Action();
    }

    // No step comes while the battle stands still, so frames are counted.
    protected override void OnFrame()
    {
        if (Clock.Scale == 0f) Action();
    }

    static void SetUp<T>(T page, Action<T> callback, Action? dropped) where T : WindowPage
    {
        try { callback(page); }
        catch
        {
            // Nobody may be left with half a page, or wait for one that will never close.
            if (page.PageData is null) page.Object.Destroy();
            else page.Close();
            dropped?.Invoke();
            throw;
        }
    }

    Dictionary<AdjunctBase, WindowPageObjectData> AttachAdjuncts(WindowPage page, Adjunct adjunct,
        WindowPageController.ParentType parentType)
    {
        RaiseAboveOthers(page, parentType);
        var front = new List<(AdjunctBase, WindowPageObjectData)>();
        var back = new List<(AdjunctBase, WindowPageObjectData)>();
        foreach (var kind in Adjuncts.GetValueOrDefault(adjunct, []))
            foreach (var data in m_adjunctObjects)
                if (data.m_adjunct == kind)
                    (data.m_isFront ? front : back).Add((kind, MakeAdjunct(page, data, adjunct)));

        var attached = new Dictionary<AdjunctBase, WindowPageObjectData>();
        PlaceAdjuncts(page, parentType, front, 1, attached);
        PlaceAdjuncts(page, parentType, back, -1, attached);
        return attached;
    }

    /// <summary>
    /// Many templates have the same order. A newer page is raised above those that are open. It leaves room for what
    /// lies in front of them, such as their back button, and for its own dimmed panel or backdrop.
    /// </summary>
    void RaiseAboveOthers(WindowPage page, WindowPageController.ParentType parentType)
    {
        const int roomForAdjuncts = 6;
        if (page.Get<Canvas>() is not { HasOwnOrder: true } canvas
            || m_windowPageController.FindTopOrder(parentType) is not { } top || canvas.Order >= top + roomForAdjuncts)
            return;

        if (page.Get<CanvasOrderController>() is { } controller) controller.SetupUICanvas(top + roomForAdjuncts);
        else canvas.Order = top + roomForAdjuncts;
    }

    WindowPageObjectData MakeAdjunct(WindowPage page, cAdjunctObjectData data, Adjunct adjunct)
    {
        var copy = data.m_object.Object.Copy(GetWindowParent());
        copy.IsActive = false;
        if (data.m_adjunct == AdjunctBase.HeaderTitle) ChangeHeaderTitle(page, copy);
        else
        {
            // Controls with these names work like the back key.
            copy.Name = data.m_adjunct == AdjunctBase.BackButton ? "BackButton" : "Panel_Bg";
            if (copy.Get<Button>() is { } button)
            {
                button.Click.Add(() => BackAction());
                if (adjunct == Adjunct.PanelBackNoTouch) button.Enabled = false;
            }
        }
        return copy.GetOrAdd<WindowPageObjectData>();
    }

    void PlaceAdjuncts(WindowPage page, WindowPageController.ParentType parentType,
        List<(AdjunctBase Kind, WindowPageObjectData Copy)> adjuncts, int side,
        Dictionary<AdjunctBase, WindowPageObjectData> attached)
    {
        var holder = page.GetPageTransform();
        int position = 0;
        foreach (var (kind, copy) in adjuncts)
        {
            position++;
            attached[kind] = copy;
            if (holder == null)
            {
                if (GetWindowParent(parentType) is { } layer) copy.Object.SetParent(layer);
                continue;
            }
            copy.Object.SetParent(holder);
            // A page without its own order is drawn by its position among the others, and so are its adjuncts.
            if (page.Get<Canvas>() is { HasOwnOrder: true } canvas)
            {
                var own = copy.Object.GetOrAdd<Canvas>();
                own.HasOwnOrder = true;
                own.Order = canvas.Order + side * position;
            }
            if (side < 0) copy.Object.SiblingIndex = 0;
        }
    }

    void ChangeHeaderTitle(WindowPage page, SceneObject copy)
    {
        if (m_state == eHomeStateData.None) return;

        if (copy.Find<TextLabel>("Text") is { } label)
        {
            int id = page.HeaderCustomID != 0
                ? page.HeaderCustomID : cHomeStateDataExpand.GetHomeHeaderTitleId(m_state);
            var row = GameDataFactory.Instance.HeaderTable?.GetData(id);
            if (row == null) Log.Error($"HeaderTextData is not found. id is {id}");
            label.Text = row?.title ?? "";
        }
        copy.Get<HeaderTitle>()?.Setup(page.HelpId);
    }
}
