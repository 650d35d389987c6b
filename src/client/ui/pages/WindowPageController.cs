namespace kvo.client.ui;

/// <summary>
/// The state of the page manager. Opening or closing a page only registers it; <see cref="Action"/> does the work in a
/// fixed order. Pages close first, then covered pages come back to the front, and then new pages open. An open page
/// starts when the one below has finished hiding.
/// </summary>
public sealed class WindowPageController
{
    /// <summary>The layers into which pages open.</summary>
    public enum ParentType { None = -1, Main = 0, TopPopup = 1, State = 2, Result = 3, UnitDetail = 4 }

    /// <summary>What a registered page knows of its place.</summary>
    public sealed record WindowPageData(int Hierarchy,
        Dictionary<WindowPageManager.AdjunctBase, WindowPageObjectData> Adjuncts, ParentType Parent);

    /// <summary>
    /// The open pages as the player sees them, the front one last. The page of a tab lies below dialogs, even if it was
    /// still loading when the dialog opened.
    /// </summary>
    readonly List<WindowPage> m_pageList = [];

    /// <summary>The pages that appear, for the first time or again.</summary>
    readonly List<WindowPage> m_openingPageList = [];
    readonly List<WindowPage> m_closingPageList = [];
    readonly Queue<WindowPage> m_openFunctionList = new();
    readonly Queue<WindowPage> m_closeFunctionList = new();
    readonly Dictionary<ParentType, SceneObject> m_pageParent = [];

    /// <summary>The page that opens as soon as the one that it covers has finished hiding.</summary>
    (WindowPage Page, WindowPage? Below)? m_newest;

    /// <summary>The page that hides. Of several, the one that has begun first.</summary>
    WindowPage? m_hidePage;

    /// <summary>Whether a page has closed, so that the one in front is about to come back.</summary>
    bool m_hasClosed;
    bool m_isActiveScreenCover;
    SceneObject? m_windowPageStockObject;

    /// <summary>Whether a page was moving or waiting during the last step.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsAnyOpened => m_pageList.Count > 0;

    /// <summary>
    /// How far short messages have to move, so that they don't hide what the front page shows. Questions don't count,
    /// because they close only after the answer has had its effect.
    /// </summary>
    public Vector2 ToastShift => m_pageList.LastOrDefault(
        static page => !page.IsLeaving && page is not (WindowMessagePopup or WindowPopupPage))?.ToastShift ?? default;

    /// <summary>The pages that are open, and those that will open next.</summary>
    IEnumerable<WindowPage> Registered => m_pageList.Concat(m_openFunctionList.Where(static page => !page.IsLeaving));

    public WindowPage? FrontPage => m_pageList.LastOrDefault();

    /// <summary>
    /// Whether a page of exactly this class is open. It counts as open as soon as somebody asks for it, so that two
    /// quick taps open only one page.
    /// </summary>
    public bool IsOpened(Type pageType) => Registered.Any(page => page.GetType() == pageType);

    /// <summary>
    /// The layer in which a dialog is visible in front of the front page. In the main layer it would be hidden by a
    /// page of a higher one.
    /// </summary>
    public ParentType DialogLayer =>
        Registered.LastOrDefault() is { PageData.Parent: ParentType.TopPopup or ParentType.UnitDetail } front
            ? front.PageData.Parent : ParentType.Main;

    public SceneObject? GetWindowParent(ParentType type)
    {
        var parent = m_pageParent.GetValueOrDefault(type);
        return Life.IsAlive(parent) ? parent : null;
    }

    public void SetPageParent(ParentType type, SceneObject parent) => m_pageParent[type] = parent;

    /// <summary>The parent of new pages, which are hidden until they open.</summary>
    public SceneObject GetWindowParent()
    {
        if (m_windowPageStockObject != null) return m_windowPageStockObject;

        m_windowPageStockObject = new SceneObject("WindowPageStockObject");
        m_windowPageStockObject.MakePersistent();
        m_windowPageStockObject.IsActive = false;
        return m_windowPageStockObject;
    }

    /// <summary>
    /// The highest order of the pages that a new one of this layer has to cover; null when there are none. Pages of a
    /// home state only cover each other. Pages without an order of their own have that of their layer.
    /// </summary>
    public int? FindTopOrder(ParentType parentType) => Registered
        .Where(page => !page.IsLeaving
            && (parentType != ParentType.State || page.PageData!.Parent == ParentType.State))
        .Max(page => page.Get<Canvas>() is { HasOwnOrder: true } canvas
            ? canvas.Order : GetWindowParent(page.PageData!.Parent)?.GetAbove<Canvas>()?.Order);

    /// <summary>
    /// Registers a page for opening. A negative level means one above all pages that are open or will open next.
    /// </summary>
    public void RegistOpenPage(WindowPage? page, int hierarchy,
        Func<WindowPage, Dictionary<WindowPageManager.AdjunctBase, WindowPageObjectData>> attachAdjuncts,
        ParentType parentType)
    {
        if (page == null) return;

        if (hierarchy < 0)
            hierarchy = Registered.Select(static other => other.PageData!.Hierarchy).DefaultIfEmpty(-1).Max() + 1;
        // After a double click both pages may have loaded at the same time. The later one replaces the one that waits.
        RegistClosePage(hierarchy);
        page.PageData = new WindowPageData(hierarchy, attachAdjuncts(page), parentType);
        page.SetupCloseFunction(this);
        page.IsLeaving = false;
        m_openFunctionList.Enqueue(page);
        // The next step may come some frames later, and the page below could still be touched before it.
        HoldInput(true);
    }

    /// <summary>
    /// Registers all pages of this level and above for closing, from the top down, also those that still wait to open.
    /// </summary>
    public void RegistClosePage(int hierarchy)
    {
        foreach (var page in Registered.Reverse())
            if (page.PageData!.Hierarchy >= hierarchy) RegistClosePage(page);
    }

    /// <summary>
    /// Registers a page for closing. It closes only once, even if several of its buttons ask for it.
    /// </summary>
    public void RegistClosePage(WindowPage? page)
    {
        if (page is not { IsLeaving: false }) return;

        page.IsLeaving = true;
        m_closeFunctionList.Enqueue(page);
    }

    /// <summary>Tells the front page about a touch on one of its controls.</summary>
    public void ReportToTopPage(InputManager.Func func, string senderName)
    {
        if (m_pageList.Count > 0) m_pageList[^1].Action(func, senderName);
    }

    /// <summary>Lets the open pages handle the back key, the front one first.</summary>
    public bool BackPage() => Enumerable.Reverse(m_pageList).ToArray().Any(static page => page.Back());

    /// <summary>Continues everything that was registered by one step.</summary>
    public void Action()
    {
        // A page that was opening when its scene ended has been removed with the scene.
        m_pageList.RemoveAll(static page => !page.IsAlive);
        Close();
        bool isClosing = m_closingPageList.Count > 0;
        if (!isClosing)
        {
            BringToFront();
            Open();
        }

        bool isWaiting = m_newest != null;
        if (m_hidePage is not { IsAnimating: true })
        {
            m_hidePage = null;
            StartNewestPage();
        }

        m_openingPageList.RemoveAll(static page => !page.IsAnimating);
        IsPlaying = isClosing || isWaiting || m_openingPageList.Count > 0;
        HoldInput(IsPlaying);
    }

    void Close()
    {
        // Callbacks may register more while these run.
        while (m_closeFunctionList.TryDequeue(out var page)) AddClosePageList(page);
        m_closingPageList.RemoveAll(static page => !page.IsClosing);
    }

    void BringToFront()
    {
        if (!m_hasClosed) return;

        m_hasClosed = false;
        if (FrontPage is not { } front) return;

        m_openingPageList.Add(front);
        front.ActionInfront();
    }

    void Open()
    {
        while (m_openFunctionList.TryDequeue(out var page))
            if (!page.IsLeaving) AddOpenPageList(page);
    }

    void StartNewestPage()
    {
        if (m_newest is not var (page, below)) return;

        m_newest = null;
        // A page that is closed before it has opened won't open any more.
        if (page.IsLeaving) return;

        m_openingPageList.Add(page);
        page.StartOpenFunction();
        UpdateAdjunctObjects(page, below, show: true);
    }

    void AddOpenPageList(WindowPage page)
    {
        // An earlier page of this same step starts as soon as the next one comes.
        StartNewestPage();
        page.SetPageParent(GetWindowParent(page.PageData!.Parent));
        int place = IsPageOfTab(page) ? m_pageList.FindLastIndex(IsPageOfTab) + 1 : m_pageList.Count;
        var below = m_pageList.ElementAtOrDefault(place - 1);
        m_pageList.Insert(place, page);
        if (below != null)
        {
            below.ActionBehind(page.IsHideBehind);
            m_hidePage ??= below;
        }
        m_newest = (page, below);
    }

    void AddClosePageList(WindowPage page)
    {
        m_closingPageList.Add(page);
        page.StartCloseFunction();
        var below = m_pageList.ElementAtOrDefault(m_pageList.IndexOf(page) - 1);
        m_pageList.Remove(page);
        // The page in front may be a question whose answer closes this one, without a title or a back button.
        UpdateAdjunctObjects(page, FrontPage, show: false, below);
        m_hasClosed = true;
    }

    /// <summary>
    /// When one dialog follows another, the dimmed panel is handed over instead of being faded twice. A page that fills
    /// the screen hides its own panel, so the one in front of it fades.
    /// </summary>
    /// <param name="next">Gets what <paramref name="other"/> has no place for.</param>
    static void UpdateAdjunctObjects(WindowPage page, WindowPage? other, bool show, WindowPage? next = null)
    {
        foreach (var (kind, adjunct) in page.PageData!.Adjuncts)
        {
            if ((SharedAdjunct(other, kind) ?? SharedAdjunct(next, kind)) is { } others)
            {
                others.SetActiveInstant(!show);
                adjunct.SetActiveInstant(show);
            }
            else adjunct.Show(show);
        }
    }

    static WindowPageObjectData? SharedAdjunct(WindowPage? page, WindowPageManager.AdjunctBase kind) =>
        page is { FillsScreen: false, PageData: { } data }
        && data.Adjuncts.TryGetValue(kind, out var adjunct) && Life.IsAlive(adjunct) ? adjunct : null;

    /// <summary>
    /// A page in the layer of the tabs that has a dimmed panel looks like a window, and counts as one.
    /// </summary>
    static bool IsPageOfTab(WindowPage page) => page.PageData is { Parent: ParentType.State } data
        && !data.Adjuncts.ContainsKey(WindowPageManager.AdjunctBase.PanelBack);

    void HoldInput(bool hold)
    {
        if (m_isActiveScreenCover == hold) return;

        m_isActiveScreenCover = hold;
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, hold);
    }
}
