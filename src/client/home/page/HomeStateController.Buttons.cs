namespace kvo.client.home;

/// <summary>The actions of the page's buttons.</summary>
public sealed partial class HomeStateController
{
    static HomeScene? Home => SceneChanger.Instance.GetNowScene() as HomeScene;

    public void OnProfileButton() => Home?.OpenProfile();
    public void OnFriendButton() => OtherFriendsPage.Open();
    public void OnMenuButton() => m_stateManager.ChangeState(
        new OtherStateController.StateCmd(OtherStateController.MainState.SubMenu, backToPrevState: false));

    public void OnStateChangeButton(int number) =>
        Home?.ChangeState(Enum.IsDefined((eHomeStateData)number) ? (eHomeStateData)number : eHomeStateData.None);

    // What is bought or won above the home may be sent to the presents, also for lack of room.
    public void OnBingoButton() => BingoPage.Open(() => LookForPresents());
    public void OnBeginnerPanelMissionButton() => HomeWindowPageBeginnerPanelMission.Open(() => LookForPresents());

    /// <summary>Opens the recommended goods, where the offers with an end are.</summary>
    public void OnOpenShop() => WindowPurchaseBase.Open(WindowPageController.ParentType.Main,
        SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer(), eShopWindowType.Recommend,
        shop => shop.AddFinishCloseFunction(() => LookForPresents()));

    public void ShowUI() => SceneChanger.Instance.GetNowScene().ShowUI();
    public void HideUI() => SceneChanger.Instance.GetNowScene().HideUI();
}
