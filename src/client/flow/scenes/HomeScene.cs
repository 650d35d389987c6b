using System.Collections;

namespace kvo.client.flow;

/// <summary>
/// The scene of all menus: header, footer and one controller for each home state. It only makes, orders and switches
/// them; <c>HomeScene.States.cs</c> holds the making. What the screens show is the states' own business.
/// </summary>
public sealed partial class HomeScene : BaseScene
{
    [Template] cHeader m_header = null!;
    [Template] cFooter m_footer = null!;
    [Template] Canvas m_CommonCanvas = null!;
    [Template] Canvas m_FrontCommonCanvas = null!;
    [Template] SceneObject m_windowStateParent = null!;

    /// <summary>Where the next home begins, for whoever leaves it and wants to come back to his own page.</summary>
    public static WindowStateManager.SceneStateCmd? BackHomeData { get; set; }

    public cHeader Header => m_header;
    public cFooter Footer => m_footer;
    public override ePreloadType PreloadType => ePreloadType.Home;

    /// <summary>
    /// A state without a way of its own through the footer, such as the menu,
    /// is ignored. The home leads back from pages that lie above it.
    /// </summary>
    public void ChangeState(eHomeStateData state)
    {
        if (state == eHomeStateData.Home && GetStateManager.GetNowState == state)
            WindowPageManager.Instance.BackAction();
        if (HomeTabs.CommandOf(state) is { } command) ChangeState(command);
    }

    public void CallChangeStateOfManager(WindowStateManager.SceneStateCmd command) => ChangeState(command);

    /// <summary>Hides the home's header while a page with a layout of its own is open.</summary>
    public static void HideHeaderBehind(WindowPage page)
    {
        if (SceneChanger.Instance.GetNowScene() is not HomeScene home) return;

        Action? showAgain = null;
        page.AddOnEnableFunction(() => showAgain ??= home.Header.HideUI());
        page.AddStartCloseFunction(() => showAgain?.Invoke());
    }

    // What buttons of several screens open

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
        // Whoever comes back to a page that doesn't exist lands here all the same.
        if (GetStateManager.GetNowState == eHomeStateData.None) ChangeState(eHomeStateData.Home);
    }

    protected override void ActClose()
    {
        GeneralResourceLoader.Instance.Clear();
        CharacterResourceLoader.Instance.Clear();
    }

    protected override bool ActOnBackFunction()
    {
        // A story above the home takes its own steps back.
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

        WindowPopupPage.OpenIfNoExists(
            cMessageExpand.GetMessage(eMessage.COMMON_HOME_APP_TITLE),
            WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
        {
            popup.OnDecideAction = static () => SceneChanger.Instance.MoveScene(SceneType.Title);
            popup.OpenAsDialog();
        });
        return true;
    }

    protected override void ActCallStringFunction(WindowStateManager.SceneStateCmd stateData) => ChangeState(stateData);

    protected override void ActHideUI(ref Action? showUIFunction) =>
        showUIFunction = m_header.HideUI() + m_footer.HideUI();

    static IEnumerator WaitForLoads()
    {
        while (GeneralResourceLoader.Instance.IsLoading) yield return null;
    }
}
