namespace kvo.client.flow;

/// <summary>
/// Base of pages on which the player chooses one of many units: the first tap shows a unit, the second one takes it.
/// To write one, list the units in <see cref="UpdateIconData"/>, set up the list in <see cref="CreateInfo"/>, and use
/// the <see cref="Choice"/> in <see cref="OnDecideButton"/>.
/// </summary>
public abstract class UnitChoicePage : WindowCreatePage
{
    [Template] protected HomeSummonIconController m_scrollView = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;

    /// <summary>Shows the values of the selected unit.</summary>
    [Template] SceneObject? m_dialog = null;

    /// <summary>Shown instead of the details while no unit is selected.</summary>
    [Template] SceneObject? m_nobody = null;
    [Template] cUnitStatusView? m_paramView = null;
    [Template] Button? m_detailButton = null;

    /// <summary>Enabled while there is a unit to take or to remove.</summary>
    [Template] protected Button? m_decisionButton = null;

    HomeSummonIconController.AddInfo m_info = new();

    /// <summary>The unit to which the player has moved on the page with all details.</summary>
    cIconKeysDataUnit? m_seenLast;

    /// <summary>The order of the figure, which is drawn behind the page.</summary>
    protected virtual int FigureOrder => CanvasOrder.PageFigure;

    /// <summary>The chosen unit; null when there is none or the place shall stay empty.</summary>
    protected cIconKeysDataUnit? Choice { get; set; }

    /// <summary>Whether the player has chosen the icon that leaves the place empty.</summary>
    protected bool IsRemovePicked { get; private set; }

    public abstract void OnDecideButton();

    protected abstract IEnumerable<cIconKeysData> UpdateIconData();
    protected abstract HomeSummonIconController.AddInfo CreateInfo();
    protected abstract ISearchContext CreateSearchContext();

    /// <summary>Whether this is the unit that the player replaces by the chosen one. It is chosen at first.</summary>
    protected virtual bool IsPresent(cIconKeysData record) => false;

    /// <summary>
    /// Called after each choice. The unit is shown already, but the page may show another one instead.
    /// </summary>
    protected virtual void Picked(cIconKeysDataUnit? unit) { }

    /// <summary>Returns the unit that is chosen when the present one can't be.</summary>
    protected virtual cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) => free.FirstOrDefault();

    /// <summary>Opens the page with all details of the chosen unit.</summary>
    public void OnDetailButton()
    {
        if (Choice is { } unit) OpenDetail(unit);
    }

    protected virtual void OpenDetail(cIconKeysDataUnit unit) =>
        HomeWindowPageUnitDetailRework.Open(unit.Id, NeighboursOf(unit), ignoreIfExists: true);

    /// <summary>What the arrows on the page of a unit follow; null when they would lead to nobody.</summary>
    protected Func<cIconKeysDataUnit, int, cIconKeysData?>? NeighboursOf(cIconKeysDataUnit unit) =>
        m_scrollView.HasNeighbour(unit) ? GetNeighbour : null;

    /// <summary>Called once, before the page is opened.</summary>
    protected void SetupList()
    {
        SetHideBehind(true);
        m_info = CreateInfo();
        m_info.RemoveAction ??= OnRemoveIcon;
        m_info.IconSelectAction ??= record => OnIcon((cIconKeysDataUnit)record);
        m_info.IconLongSelectAction ??= record => OpenDetail((cIconKeysDataUnit)record);
        m_scrollView.Setup(eHomeScrollViewType.Normal, CreateSearchContext());
        AddOnEnableFunction(OnPageEnable);
    }

    /// <summary>Updates the list, because units may have grown on a page above this one.</summary>
    protected virtual void OnPageEnable()
    {
        m_info.IconData = UpdateIconData();
        m_scrollView.SetData(m_info);
        var free = m_scrollView.GetSelectableIcons<cIconKeysDataUnit>().ToList();
        var seenLast = free.Find(unit => unit.Id == m_seenLast?.Id);
        m_seenLast = null;
        if (seenLast != null)
        {
            Pick(seenLast);
            m_scrollView.ScrollTo(seenLast);
        }
        else if (IsRemovePicked) m_scrollView.SelectRemoveIcon();
        else Pick(free.Find(unit => unit.Equals(Choice)) ?? free.Find(IsPresent) ?? FindFirst(free));
    }

    protected virtual void ShowStatus(CharacterDataBase? unit) => m_paramView?.Setup(unit as PlayerData);

    /// <summary>Shows the figure and the values of a unit; null removes the last figure.</summary>
    protected void ShowUnit(CharacterDataBase? unit)
    {
        m_detailButton?.AllowUnless(unit == null ? eMessage.UNIT_CHOOSE_FIRST : null);
        m_decisionButton?.AllowUnless(unit == null && !IsRemovePicked ? eMessage.UNIT_CHOOSE_FIRST : null);
        m_dialog?.IsActive = unit != null;
        m_nobody?.IsActive = unit == null;
        if (unit == null)
        {
            m_unitStandingPicture.DestroyObject();
            return;
        }
        ShowStatus(unit);
        m_unitStandingPicture.Show(unit.ResourceId, orderInLayer: FigureOrder);
    }

    /// <summary>
    /// The unit that lies this many places further. When the player comes back, the last one that was seen is selected.
    /// </summary>
    cIconKeysData? GetNeighbour(cIconKeysDataUnit unit, int shift)
    {
        var neighbour = m_scrollView.GetShiftRightIconKeysData(unit, shift);
        if (neighbour is cIconKeysDataUnit seen) m_seenLast = seen;
        return neighbour;
    }

    void OnIcon(cIconKeysDataUnit unit)
    {
        if (UserData.Instance.HaveSeenFace(unit)) m_scrollView.UpdateDrawIcon();
        if (unit.Selected) OnDecideButton();
        else Pick(unit);
    }

    void OnRemoveIcon()
    {
        if (IsRemovePicked)
        {
            OnDecideButton();
            return;
        }
        (IsRemovePicked, Choice) = (true, null);
        m_scrollView.SelectRemoveIcon();
        Picked(null);
        ShowUnit(null);
    }

    void Pick(cIconKeysDataUnit? unit)
    {
        (IsRemovePicked, Choice) = (false, unit);
        if (unit != null) m_scrollView.SelectIcon(unit);
        ShowUnit(unit?.UnitData);
        Picked(unit);
    }
}
