/*
 * Opens the player's own card and keeps it current while other pages change the data behind it.
 * Lent units are shown again each time the page is enabled, and the figure follows the home unit
 * through a subscription.
 */
namespace kvo.client.friends;

public partial class MyProfilePage
{
    public static void Open(Action<MyProfilePage>? callback = null) =>
        WindowPageManager.Instance.CreateWindowAsync<MyProfilePage>("UI/Menu/Menu_My_Profile.prefab", page =>
        {
            var data = LendUnitStateData.CreateOwn();
            // The favorite is stored as a card id, so an owned unit with that card is looked up
            // first, and the home unit stands in if there is none.
            page.Setup(data, UserData.Instance.GetPossUnitFromCardId(data.FavoriteUnitCardId)
                ?? UserData.Instance.HomeUnitId, CanvasOrder.TopPopup);
            // The player's units can grow and change their costumes on a page above this one.
            page.AddOnEnableFunction(page.m_profileMain.ShowLentUnits);
            UserData.Instance.SubScribe(user => page.ShowFigure(user.HomeUnitId), page, UserData.Param.HomeUnit);
            HomeScene.HideHeaderBehind(page);
            OpenOnTop(page);
            callback?.Invoke(page);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    protected static void OpenOnTop(MyProfilePage page) => WindowPageManager.Instance.OpenPage(
        page, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.TopPopup);
}
