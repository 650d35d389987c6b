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

    public void OnBingoButton() => BingoPage.Open();

    /// <summary>
    /// Opens the recommended goods, where the offers with an end are. Some of them are sent to the presents.
    /// </summary>
    public void OnOpenShop() => WindowPurchaseBase.Open(WindowPageController.ParentType.Main,
        SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer(), eShopWindowType.Recommend,
        shop => shop.AddFinishCloseFunction(() => LookForPresents()));

    public void OnBeginnerPanelMissionButton() => HomeWindowPageBeginnerPanelMission.Open();

    public void ShowUI() => SceneChanger.Instance.GetNowScene().ShowUI();
    public void HideUI() => SceneChanger.Instance.GetNowScene().HideUI();
}
