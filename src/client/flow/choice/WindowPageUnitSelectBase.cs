namespace kvo.client.shell;

/// <summary>
/// Lets the player choose one of several units, which he needn't have: a list, and beside it who was picked. To write one, say
/// in <see cref="DoSetup"/> who is offered, and in <see cref="OnDecision"/> what follows.
/// </summary>
public abstract class WindowPageUnitSelectBase : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;
    [Template] HomeSummonIconController m_scrollView = null!;
    [Template] cUnitStatusView m_unitStatusView = null!;
    [Template] Button? m_decideButton = null;
    HomeSummonIconController.AddInfo m_addInfo = null!;

    /// <summary>The card; 0 while nobody is picked.</summary>
    protected int SelectUnitCardId { get; private set; }
    protected HomeSummonIconController List => m_scrollView;
    protected CanvasOrderController Orders => m_canvasOrderController;

    public void SetupCanvas(int orderInLayer) => m_canvasOrderController.SetupUICanvas(orderInLayer);

    public virtual void Setup()
    {
        SetHideBehind(true);
        m_addInfo = DoSetup();
        m_scrollView.Setup(eHomeScrollViewType.Normal, CreateSearchContext());
        AddOnEnableFunction(OnPageEnable);
    }

    public void SelectUnitCard(int cardId) => CallIconSelect(FindUnitIcon(cardId));

    /// <summary>Whoever it is, or the first one, or nobody where nobody is offered.</summary>
    public cIconKeysDataUnit? FindUnitIcon(int cardId) =>
        m_scrollView.GetSelectableIcons<cIconKeysDataUnit>().FirstOrDefault(icon => icon.Id == cardId) ?? m_scrollView.GetFirstSelectableIcon<cIconKeysDataUnit>();

    /// <param name="cardId">0 for whom the player has picked.</param>
    public void ScrollTo(int cardId)
    {
        if (FindUnitIcon(cardId == 0 ? SelectUnitCardId : cardId) is not { } icon) return;

        m_scrollView.ScrollTo(icon);
        m_scrollView.UpdateDrawIcon();
    }

    public void OnNotPossUnitDetail() => ShowNotPossUnitDetail(FindUnitIcon(SelectUnitCardId));

    public abstract void OnDecision();

    /// <summary>Who is offered.</summary>
    protected abstract HomeSummonIconController.AddInfo DoSetup();
    protected abstract ISearchContext CreateSearchContext();
    protected abstract void IconDraw(UnitIcon icon);
    protected abstract void IconSelect(cIconKeysDataUnit? icon);
    protected abstract void IconLongSelect(cIconKeysDataUnit? icon);

    protected virtual void OnPageEnable()
    {
        m_scrollView.SetData(m_addInfo);
        SelectUnitCard(SelectUnitCardId);
    }

    protected void OnIconSelect(cIconKeysData icon) => CallIconSelect(icon as cIconKeysDataUnit);
    protected void OnIconLongSelect(cIconKeysData icon) => IconLongSelect(icon as cIconKeysDataUnit);

    protected void OnIconDraw(cIconBase cell)
    {
        if (cell.GetIcon() is UnitIcon icon) IconDraw(icon);
    }

    /// <summary>The page that tells everything about a unit isn't built yet.</summary>
    protected void ShowNotPossUnitDetail(cIconKeysData? icon)
    {
        if (icon != null) cToastTypeExpand.SayNotReady();
    }

    /// <summary>The last one goes before the next one comes.</summary>
    protected void SetupUnitInfo(PlayerData? unit)
    {
        m_unitStandingPicture.DestroyObject(() =>
        {
            if (unit == null) return;

            m_unitStandingPicture.Setup(unit.ResourceId, CharacterType.DrawIllust.Normal, m_canvasOrderController.BaseCanvasSortingOrder);
            m_unitStandingPicture.CreateCharacter(eStandPictureAnimType.In);
        });
        m_unitStatusView.Object.IsActive = unit != null;
        m_unitStatusView.Setup(unit);
    }

    void CallIconSelect(cIconKeysDataUnit? icon)
    {
        SelectUnitCardId = icon?.Id ?? 0;
        // Nobody can be decided on where nobody is offered.
        if (m_decideButton != null) m_decideButton.Interactable = icon != null;
        IconSelect(icon);
    }
}
