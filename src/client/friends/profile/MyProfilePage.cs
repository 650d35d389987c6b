/*
 * Holds what the own card and its subclass for other players share: the canvas, the toasts, the
 * profile and the figure. Setup must run before the page opens, since it registers the function
 * that draws the figure at that moment. The two transition methods lead to the friends page and to
 * the choice of the home unit.
 */
namespace kvo.client.friends;

/// <summary>
/// The player's own card as other players see it. Here the player can change its texts and choose the units to lend.
/// </summary>
public partial class MyProfilePage : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] ProfileMain m_profileMain = null!;
    [Template] StandingPicture m_standingPicture = null!;
    [Template] ToastFastObject m_FastToast = null!;

    /// <summary>
    /// The friends page runs this callback before it opens, so this page is closed first.
    /// </summary>
    public void OnFriendTransition() => OtherFriendsPage.Open(_ => Close());

    public void OnSelectHomeStandUnit() =>
        HomeStandUnitViewPageIndividual.Open(m_canvasOrderController.CanvasMaxSortingOrder);

    protected void Setup(LendUnitStateData data, UnitBasisData? favorite, int orderInLayer)
    {
        m_canvasOrderController.SetupUICanvas(orderInLayer);
        SetHideBehind(true);
        m_FastToast.Init();
        m_profileMain.IdCopyEvent += () => PlayToast(eMessage.PROFILE_ID_COPY);
        // Read only after SetupUICanvas has set the order, because the unit choice opened from the
        // profile is placed above this value.
        m_profileMain.Setup(m_canvasOrderController.CanvasMaxSortingOrder, data);
        AddStartOpenFunction(() => ShowFigure(favorite));
    }

    protected void PlayToast(eMessage message) => m_FastToast.PlayToast(cMessageExpand.GetText(message));

    /// <summary>
    /// Does nothing without a unit, or if the same figure is already shown, so repeated notices of
    /// the home unit don't load it again.
    /// </summary>
    void ShowFigure(UnitBasisData? unit)
    {
        if (GameDataFactory.Instance.CreatePlayerData(unit, isRental: false) is not { } view
            || view.ResourceId == m_standingPicture.ResourceId)
            return;

        m_standingPicture.Show(view.ResourceId, UserData.Instance.homeUnitDrawIllust,
            m_canvasOrderController.BaseCanvasSortingOrder);
    }
}
