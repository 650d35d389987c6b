using System.Collections;

namespace kvo.client.flow;

/// <summary>
/// The scene of all menus, with header, footer and one controller for each home state. It only creates, orders and
/// switches them; <c>HomeScene.States.cs</c> creates them. The states themselves decide what they show.
/// </summary>
public sealed partial class HomeScene : BaseScene
{
    [Template] cHeader m_header = null!;
    [Template] cFooter m_footer = null!;
    [Template] Canvas m_CommonCanvas = null!;
    [Template] Canvas m_FrontCommonCanvas = null!;
    [Template] SceneObject m_windowStateParent = null!;

    /// <summary>The state with which the next home begins, so that the player comes back to the same page.</summary>
    public static WindowStateManager.SceneStateCmd? BackHomeData { get; set; }

    public cHeader Header => m_header;
    public cFooter Footer => m_footer;
    public override ePreloadType PreloadType => ePreloadType.Home;

    /// <summary>The tutorial ends with a help text above the home.</summary>
    public override bool HasSafeWayBack => WindowPageManager.Instance.FrontPage is WindowPageHelp;

    /// <summary>
    /// Changes to a tab. A state that has none, such as the menu, is ignored. The way back from pages above leads to
    /// the home.
    /// </summary>
    public void ChangeState(eHomeStateData state)
    {
        if (state == eHomeStateData.Home && GetStateManager.GetNowState == state)
            WindowPageManager.Instance.FrontPage?.Close();
        if (HomeTabs.CommandOf(state) is { } command) ChangeState(command);
    }

    public void CallChangeStateOfManager(WindowStateManager.SceneStateCmd command) => ChangeState(command);

    /// <summary>
    /// Hides the home's header for a page with its own header, from now on until that closes. What covers the home's
    /// header now may close to make room for the page, and the header would flash up between them. Call this last
    /// before the page opens: a page that can't be set up never closes.
    /// </summary>
    public static void HideHeaderBehind(WindowPage page)
    {
        if (SceneChanger.Instance.GetNowScene() is HomeScene home)
            page.AddStartCloseFunction(home.Header.HideUI(page));
    }

    // Actions of buttons that several screens have.

    public void OpenProfile() => MyProfilePage.Open();
    public void OpenFriend() =>
        ChangeState(new OtherStateController.StateCmd(OtherStateController.MainState.Friend, backToPrevState: false));
    public void OpenStaminaPlus() => WindowPurchaseStaminaPage.Open(CanvasOrder.HomePages, restored: null);
    public void OpenShop() => ChangeState(eHomeStateData.Shop);

    protected override IEnumerator ActLateStart()
    {
        TakeMenuBackground();
        GetUICanvas(UICanvasType.Main).Parent!.Get<Canvas>()!.Order = CanvasOrder.HomePages;
        yield return WaitForLoads();
        m_footer.Setup(ChangeState);
        m_header.Setup();
        yield return GeneralResourceLoader.Instance.PreLoadAsset<SceneObject>("UI/Common/SimpleButton.prefab");
        yield return InitWindowController();
        yield return WaitForLoads();

        if (BackHomeData is { } command) ChangeState(command);
        else ChangeState(eHomeStateData.Home);
        BackHomeData = null;
        // The change begins in this very frame.
        GetStateManager.ActFixedUpdate();
        yield return WaitForLoads();

        SetOwnOrder(m_CommonCanvas, CanvasOrder.HomeFrame);
        SetOwnOrder(m_FrontCommonCanvas, CanvasOrder.HomeFrame);
        m_footer.Object.IsActive = true;
        m_footer.SetMissionAttention();
        m_footer.SetStoryAttention();
        m_header.Object.IsActive = true;
        while (GetStateManager.IsChanging) yield return null;
        // Without this, nothing would be shown after coming back to a page that doesn't exist.
        if (GetStateManager.GetNowState == eHomeStateData.None) ChangeState(eHomeStateData.Home);
    }

    protected override void ActClose()
    {
        GeneralResourceLoader.Instance.Clear();
        CharacterResourceLoader.Instance.Clear();
    }

    protected override bool ActOnBackFunction()
    {
        // A story above the home handles the back key itself.
        if (SceneChanger.Instance.GetNowScene().SceneType == SceneType.Scenario) return false;
        if (m_header.ShowsStaminaRecoverTimer)
        {
            m_header.CloseStaminaRecoverTimer();
            return true;
        }
        if (WindowPageManager.Instance.BackAction()) return true;
        if (IsUIHidden)
        {
            ShowUI();
            return true;
        }
        // Who goes back quickly several times hasn't seen yet that nothing else is open.
        if (PointerSystem.Current.LastClick.IsViewNew) return true;

        WindowPopupPage.Ask(
            eMessage.COMMON_HOME_APP_TITLE, static () => SceneChanger.Instance.MoveScene(SceneType.Title));
        return true;
    }

    protected override void ActCallStringFunction(WindowStateManager.SceneStateCmd stateData) => ChangeState(stateData);

    protected override void ActHideUI(ref Action? showUIFunction) =>
        showUIFunction = m_header.HideUI(this) + m_footer.HideUI();

    static IEnumerator WaitForLoads()
    {
        while (GeneralResourceLoader.Instance.IsLoading) yield return null;
    }
}
