namespace kvo.client.friends;

public enum eFriendViewTab { None = -1, MutualFollow = 0, Follow = 1, Follower = 2, Search = 3 }

public sealed partial class OtherFriendsPage
{
    const string TemplatePath = "UI/Menu/Menu_Friend.prefab";

    /// <param name="callback">Called before the page opens: if the page from which the player comes closes then, the
    /// new one isn't raised above it, and the tabs stay visible.</param>
    /// <param name="initSelectTab">None for the tab with mutual friends.</param>
    public static void Open(Action<OtherFriendsPage>? callback = null,
        eFriendViewTab initSelectTab = eFriendViewTab.None) =>
        WindowPageManager.Instance.CreateWindowAsync<OtherFriendsPage>(TemplatePath, page =>
        {
            page.m_canvasOrderController.SetupUICanvas(CanvasOrder.HomeFrame);
            page.Setup(initSelectTab);
            callback?.Invoke(page);
            HomeScene.HideHeaderBehind(page);
            WindowPageManager.Instance.OpenPage(
                page, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.Main);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);
}
