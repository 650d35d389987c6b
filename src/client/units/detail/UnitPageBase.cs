namespace kvo.client.units;

/// <summary>
/// Base of the pages of one unit or support unit. It has the figure, the arrows to the neighbours in the list from
/// which it was opened, and one window in which the unit grows. Whatever changes the unit lets the page show it again,
/// and the page passes it on to that window.
/// </summary>
public abstract class UnitPageBase : WindowCreatePage
{
    protected const int FigureOrder = CanvasOrder.UnitDetail;
    protected const int UpgradeOrder = CanvasOrder.UnitDetailTop + CanvasOrder.WindowStep;

    /// <summary>Holds the arrows.</summary>
    [Template] SceneObject m_shiftButtons = null!;

    /// <summary>
    /// The same arrows in front of a window in which the unit grows. The window then shows the next unit.
    /// </summary>
    [Template] SceneObject m_sideArrows = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;
    [Template] FadeGroup m_skillDialogCanvasGroup = null!;
    [Template] SceneObject m_botButtonRoot = null!;
    [Template] ToastFastObject m_fastToast = null!;
    [Template] ImageView m_place = null!;

    /// <summary>The backgrounds of the figure, by the number of the unit's attribute.</summary>
    [Template] Sprite[] m_places = [];

    /// <summary>
    /// Finds the unit to a number of the list, as it is now. Some lists hold the player's units, others cards.
    /// </summary>
    Func<int, PlayerData?> m_find = null!;
    Func<cIconKeysDataUnit, int, cIconKeysData?>? m_getShiftFunction;
    bool m_hasNeighbours;

    /// <summary>Those of the arrows that are visible.</summary>
    SceneObject? m_arrows;

    /// <summary>Shows the unit in the window in which it grows.</summary>
    Action m_showInWindow = static () => { };

    /// <summary>The list's record of the unit that is shown.</summary>
    public cIconKeysDataUnit IconData { get; private set; } = null!;

    protected PlayerData Unit { get; private set; } = null!;

    /// <summary>
    /// The open window in which the unit grows; null when none is open. There is never a second one.
    /// </summary>
    protected WindowCreatePage? UpgradeWindow { get; private set; }

    protected virtual int FigureId => Unit.ResourceId;

    public void PlayToast(string text) => m_fastToast.PlayToast(text);

    /// <summary>Moves on to the neighbour that is this many places further in the list.</summary>
    public virtual void OnShiftButton(int shift)
    {
        if (m_getShiftFunction?.Invoke(IconData, shift) is not cIconKeysDataUnit next) return;

        IconData = next;
        UserData.Instance.HaveSeenFace(next);
        if (next.Id < 0 || m_find(next.Id) is not { } unit) return;

        SetPlayerData(unit);
        ShowFigure(unit.PictureDrawIllust);
    }

    /// <summary>Hides everything that changes the unit, for players who only look at it.</summary>
    public virtual void RestrictionUnitCustomSetting(bool isPermit)
    {
        m_skillDialogCanvasGroup.TakesTouches = isPermit;
        m_botButtonRoot.IsActive = isPermit;
    }

    /// <summary>Shows the values of the unit.</summary>
    protected abstract void ShowValues();

    /// <param name="find">Finds the unit to a number of the list.</param>
    protected void Setup(cIconKeysDataUnit icon, Func<int, PlayerData?> find,
        Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction)
    {
        (IconData, m_find, m_getShiftFunction) = (icon, find, getShiftFunction);
        m_fastToast.Init();
        m_hasNeighbours = getShiftFunction != null && TutorialManager.Instance.IsEndTutorial;
        ShowArrows(m_shiftButtons);
        SetHideBehind(true);
        AddStartOpenFunction(static () => SceneChanger.Instance.GetNowScene().HideUI());
        AddStartCloseFunction(() => m_unitStandingPicture.DestroyObject());
        AddFinishCloseFunction(static () => SceneChanger.Instance.GetNowScene().ShowUI());
        SetPlayerData((PlayerData)icon.UnitData);
    }

    /// <summary>Opens the page in front of the unit pages that are open.</summary>
    protected void OpenInFront() => WindowPageManager.Instance.OpenPage(
        this, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.UnitDetail);

    protected void ShowFigure(CharacterType.DrawIllust illust) =>
        m_unitStandingPicture.Show(FigureId, illust, FigureOrder);

    /// <summary>
    /// The only way to show a unit, here and in the open window: another one, or the same one after it has changed.
    /// Null changes nothing, and a window that closes keeps what it shows.
    /// </summary>
    protected void SetPlayerData(PlayerData? unit)
    {
        if (unit == null) return;

        Unit = unit;
        m_place.Sprite = m_places.ElementAtOrDefault(unit.Attribute.Id - 1) ?? m_place.Sprite;
        ShowValues();
        if (UpgradeWindow is { IsLeaving: false }) m_showInWindow();
    }

    /// <summary>Shows the same unit again after it has changed.</summary>
    /// <param name="values">The numbers in this view run to their new values.</param>
    protected void ShowAgain(Component values) => RunningNumbers.Follow(values, () =>
    {
        if (IsAlive) SetPlayerData(m_find(IconData.Id));
    });

    /// <summary>Opens a window in which the unit grows. A second press on its button closes it.</summary>
    /// <param name="setup">Called once.</param>
    /// <param name="show">Shows the unit in the window. Called at first and after each change.</param>
    /// <param name="arrows">The arrows that belong to this window; null for those at the sides of the screen.</param>
    protected void ToggleUpgrade<T>(string path, Action<T> setup, Action<T> show, SceneObject? arrows = null)
        where T : WindowCreatePage
    {
        bool isSame = UpgradeWindow is T;
        UpgradeWindow?.Close();
        if (isSame) return;

        WindowPageManager.Instance.OpenDialog<T>(path, window =>
        {
            setup(window);
            show(window);
            SetupUnitUpgradeWindow(window, () => show(window), arrows);
        }, layer: WindowPageController.ParentType.UnitDetail, order: UpgradeOrder);
    }

    void SetupUnitUpgradeWindow(WindowCreatePage window, Action show, SceneObject? arrows)
    {
        (UpgradeWindow, m_showInWindow) = (window, show);
        ShowArrows(arrows ?? m_sideArrows);
        window.AddStartCloseFunction(() =>
        {
            if (UpgradeWindow == window) ShowArrows(m_shiftButtons);
        });
        window.AddFinishCloseFunction(() =>
        {
            if (UpgradeWindow == window) UpgradeWindow = null;
        });
    }

    void ShowArrows(SceneObject arrows)
    {
        m_arrows?.IsActive = false;
        m_arrows = arrows;
        m_arrows.IsActive = m_hasNeighbours;
    }
}
