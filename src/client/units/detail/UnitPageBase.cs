namespace kvo.client.units;

/// <summary>
/// Base of the pages of one unit or support unit. It has the figure, the arrows to the neighbours in the list from
/// which it was opened, and one window in which the unit grows.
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

    Func<cIconKeysDataUnit, int, cIconKeysData?>? m_getShiftFunction;
    bool m_hasNeighbours;

    /// <summary>Those of the arrows that are visible.</summary>
    SceneObject? m_arrows;

    /// <summary>The list's record of the unit that is shown.</summary>
    public cIconKeysDataUnit IconData { get; private set; } = null!;

    /// <summary>
    /// The open window in which the unit grows; null when none is open. There is never a second one.
    /// </summary>
    protected WindowCreatePage? UpgradeWindow { get; private set; }

    public void PlayToast(string text) => m_fastToast.PlayToast(text);

    /// <summary>Moves on to the neighbour that is this many places further in the list.</summary>
    public void OnShiftButton(int shift)
    {
        if (m_getShiftFunction?.Invoke(IconData, shift) is not cIconKeysDataUnit next) return;

        IconData = next;
        UserData.Instance.HaveSeenFace(next);
        if (next.Id >= 0) ShowOther(next.Id);
    }

    /// <summary>Hides everything that changes the unit, for players who only look at it.</summary>
    public virtual void RestrictionUnitCustomSetting(bool isPermit)
    {
        m_skillDialogCanvasGroup.TakesTouches = isPermit;
        m_botButtonRoot.IsActive = isPermit;
    }

    /// <summary>Shows the unit that has this number in the list.</summary>
    protected abstract void ShowOther(int id);

    protected void Setup(cIconKeysDataUnit icon, Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction)
    {
        IconData = icon;
        m_getShiftFunction = getShiftFunction;
        m_fastToast.Init();
        m_hasNeighbours = getShiftFunction != null && TutorialManager.Instance.IsEndTutorial;
        ShowArrows(m_shiftButtons);
        SetHideBehind(true);
        AddStartOpenFunction(static () => SceneChanger.Instance.GetNowScene().HideUI());
        AddStartCloseFunction(() => m_unitStandingPicture.DestroyObject());
        AddFinishCloseFunction(static () => SceneChanger.Instance.GetNowScene().ShowUI());
    }

    /// <summary>Opens the page in front of the unit pages that are open.</summary>
    protected void OpenInFront() => WindowPageManager.Instance.OpenPage(
        this, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.UnitDetail);

    protected void ShowFigure(int resourceId, CharacterType.DrawIllust illust) =>
        m_unitStandingPicture.DestroyObject(() =>
        {
            m_unitStandingPicture.Setup(resourceId, illust, FigureOrder);
            m_unitStandingPicture.CreateCharacter();
        });

    protected void ShowPlace(AttributeData attribute) =>
        m_place.Sprite = m_places.ElementAtOrDefault(attribute.Id - 1) ?? m_place.Sprite;

    /// <summary>
    /// Closes the window in which the unit grows. False when it was of this kind, so that its button only closes it.
    /// </summary>
    protected bool CloseOther<T>() where T : WindowCreatePage
    {
        bool isSame = UpgradeWindow is T;
        UpgradeWindow?.Close();
        return !isSame;
    }

    /// <summary>Opens a window in which the unit grows. A second press on its button closes it.</summary>
    /// <param name="arrows">The arrows that belong to this window; null for those at the sides of the screen.</param>
    protected void ToggleUpgrade<T>(string path, Action<T> setup, SceneObject? arrows = null) where T : WindowCreatePage
    {
        if (!CloseOther<T>()) return;

        WindowPageManager.Instance.OpenDialog<T>(path, window =>
        {
            setup(window);
            SetupUnitUpgradeWindow(window, arrows);
        }, layer: WindowPageController.ParentType.UnitDetail, order: UpgradeOrder);
    }

    protected void SetupUnitUpgradeWindow(WindowCreatePage window, SceneObject? arrows = null)
    {
        UpgradeWindow = window;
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
