using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Base of everything that opens over a screen: full pages, dialogs, popups. The page manager decides when it opens,
/// closes, is covered by another page and comes back to the front; the page says what happens then.
/// <para>To write one, derive from <see cref="WindowCreatePage"/>, fill in a set-up method that the opener calls, and
/// let the template's buttons call your methods. <see cref="Close"/> asks the manager to close it.</para>
/// </summary>
public abstract partial class WindowPage : Component
{
    [Template] int m_headerCustomId;
    [Template] string m_helpId = "";

    /// <summary>
    /// Moves short messages to the right and up, if they would hide what this page shows at their usual place.
    /// </summary>
    [Template] Vector2 m_toastShift;
    [Template] List<WindowPageObjectData> m_childMotionContents = [];
    [Template] bool m_isHideBehind;
    [Template] bool m_isHideWithPanelBack;
    [Template] bool m_fillsScreen;

    /// <summary>The page's own back button; null if the page manager adds one, or if the page needs none.</summary>
    [Template] cSePlayerButton? m_backButton = null;

    WindowPageObjectData? m_myWindowPage;
    bool m_hasOpened;
    bool m_isOpening;
    bool m_isStartClosing;
    bool m_isClosing;

    public int HeaderCustomID { get => m_headerCustomId; protected set => m_headerCustomId = value; }
    public string HelpId { get => m_helpId; protected set => m_helpId = value; }
    public Vector2 ToastShift => m_toastShift;
    public bool IsOpening => m_isOpening;
    public bool IsStartClosing => m_isStartClosing;
    public bool IsClosing => m_isClosing;

    /// <summary>
    /// Whether the page is closing. Its buttons are ignored from then on, however quick the finger is.
    /// </summary>
    public bool IsLeaving { get; internal set; }
    public bool IsAnimating => IsPlaying || m_isOpening || m_isClosing;

    /// <summary>The page's level, layer and adjuncts, attached when it is registered for opening.</summary>
    public WindowPageController.WindowPageData? PageData { get; set; }

    public WindowPageObjectData? MyWindowPage =>
        m_myWindowPage ??= WindowPageObjectData.AddWindowPageObjectData(Object);

    public bool IsPlaying
    {
        get
        {
            if (MyWindowPage is { IsPlaying: true }) return true;

            foreach (var part in m_childMotionContents)
                if (Life.IsAlive(part) && part.IsPlaying) return true;
            return false;
        }
    }

    /// <summary>Whether a page below is hidden when this one opens over it.</summary>
    public bool IsHideBehind => m_isHideBehind;

    /// <summary>Whether the dimmed panel is hidden together with the page, when another page covers it.</summary>
    public bool IsHideWithPanelBack => m_isHideWithPanelBack;

    /// <summary>Whether nothing is seen around the page, not even its own dimmed panel.</summary>
    public bool FillsScreen => m_fillsScreen;

    /// <summary>The back button with its sound; null for windows, which have none.</summary>
    public cSePlayerButton? BackButton => m_backButton ?? WindowPageManager.Instance
        .GetAdjunct(this, WindowPageManager.AdjunctBase.BackButton)?.Get<cSePlayerButton>();

    public void SetHideBehind(bool flag) => m_isHideBehind = flag;
    public void SetHideWithPanelBack(bool flag) => m_isHideWithPanelBack = flag;

    public virtual void SetPageParent(SceneObject? parent) { }

    /// <summary>The parent object of the page and its adjuncts, for pages that have one.</summary>
    public virtual SceneObject? GetPageTransform() => null;

    /// <summary>Asks the manager to close this page. It begins to close with the manager's next step.</summary>
    public virtual void Close() => m_closeAction?.Invoke();

    /// <summary>Handles the back key. False when the page doesn't need it.</summary>
    public bool Back()
    {
        if (m_backAction != null) return m_backAction();

        Close();
        return true;
    }

    /// <summary>
    /// Starts a routine on the page. That is impossible before the page is open, because it is hidden until then.
    /// </summary>
    public new Routine? StartRoutine(IEnumerator code)
    {
        if (!m_hasOpened && !Object.IsEffective)
            throw new InvalidOperationException($"{GetType().Name} isn't open yet, so no routine runs on it. "
                + $"Start it from {nameof(AddStartOpenFunction)} or {nameof(ActStartOpenFunction)}; "
                + $"what must go on without the page belongs on {nameof(CanvasManager)}.Instance.");

        return base.StartRoutine(code);
    }

    public virtual void StartOpenFunction()
    {
        m_hasOpened = true;
        PointerSystem.Current.LastClick.NoticePage();
        Call(ActStartOpenFunction);
        SetActiveObject(true);
        Call(m_onEnableAction);
        Call(m_startOpenAction);
        m_isOpening = true;
        WindowPageManager.Instance.StartRoutine(FinishOpen());
    }

    public void StartCloseFunction()
    {
        PointerSystem.Current.LastClick.NoticeView();
        Call(ActStartCloseFunction);
        SetActiveObject(false);
        Call(m_onDisableAction);
        m_isStartClosing = true;
        Call(m_startCloseAction);
        m_isClosing = true;
        WindowPageManager.Instance.StartRoutine(FinishClose());
    }

    public void SetActiveObject(bool show)
    {
        // What a page covers without hiding it is there at once when that page closes.
        if (!show && !(m_fillsScreen && IsLeaving)) Object.GetBelow<PageScenery>()?.Leave();
        MyWindowPage?.Show(show);
        foreach (var part in m_childMotionContents) part.Show(show);
    }

    public void SetHideObject(bool hide) => SetActiveObject(!hide);

    /// <summary>Called when a newer page has opened over this one.</summary>
    public void ActionBehind(bool hideFlag)
    {
        SetHideObject(hideFlag);
        // The panel of a page that fills the screen was never seen, and would darken the moment between the two pages.
        if (hideFlag && (m_isHideWithPanelBack || m_fillsScreen)) PanelBack?.SetActiveInstant(false);
        Call(m_onDisableAction);
    }

    /// <summary>Called when the page above has closed, so that this one is in front again.</summary>
    public void ActionInfront()
    {
        SetHideObject(false);
        if (m_isHideWithPanelBack) PanelBack?.SetActiveInstant(true);
        Call(m_onEnableAction);
    }

    public void SetTimelineTimeUpdateMode(AnimationClock mode) => MyWindowPage?.SetTimelineTimeUpdateMode(mode);

    /// <summary>Lets the page's animations play while the game stands still, as in a paused battle.</summary>
    public void SetTimelineTimeUpdateModeInUnscaledGameTime() => SetTimelineTimeUpdateMode(AnimationClock.Unscaled);

    protected virtual void ActStartOpenFunction() { }
    protected virtual void ActFinishOpenFunction() { }
    protected virtual void ActStartCloseFunction() { }
    protected virtual void ActFinishCloseFunction() { }

    WindowPageObjectData? PanelBack => WindowPageManager.Instance.GetPanelBack(this);

    IEnumerator FinishOpen()
    {
        while (Life.IsAlive(this) && IsPlaying) yield return null;

        // Whoever has waited for the page would reach for its parts. They are gone if its scene has ended meanwhile.
        if (Life.IsAlive(this))
        {
            Call(ActFinishOpenFunction);
            Call(m_finishOpenAction);
        }
        m_isOpening = false;
    }

    IEnumerator FinishClose()
    {
        while (Life.IsAlive(this) && IsPlaying) yield return null;

        Call(ActFinishCloseFunction);
        Call(m_finishCloseAction);
        m_isStartClosing = m_isClosing = false;
    }

    /// <summary>
    /// Calls everybody who listens, also after an error of one of them. The page manager blocks the player's input
    /// while a page moves, so each movement has to end.
    /// </summary>
    void Call(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(); }
            catch (Exception error) { Log.Error(error, $"{GetType().Name}, {listener.Method.Name}"); }
        }
    }
}
