using System.Collections;
using kvo.engine.system;

namespace kvo.client.account;

/// <summary>
/// Everything between the first scene and the title. This component comes last in the first scene, so that all
/// managers exist by then, and connects those that lie on different floors.
/// </summary>
public sealed class GameStart : Component
{
    [Template] SceneType m_firstScene = SceneType.Title;

    protected override void OnCreate()
    {
        TrackingService.CreateInstance();
        NeededContent.AskForRetry = AskForRetry;
        AddressOpener.Failed += SayNotOpened;
        GameHost.AtEnd(static () =>
        {
            NeededContent.AskForRetry = null;
            AddressOpener.Failed -= SayNotOpened;
        });
        CanvasCoverManager.Instance.LoadUnit = static (card, parent, order, loaded) =>
            GameDataFactory.Instance.LoadPlayerUnitSDAsyncToUI(card, parent, order, loaded);
        WindowSimpleDetailPage.OpenUnitPage = OpenUnitPage;
        InputManager.Instance.HoldBackWhile(static () => ServerAccessManager.Instance.IsConnecting);
        InputManager.Instance.HoldBackWhile(
            static () => UserData.Instance.MetaData is { TutorialProgress: < UserMetaData.TutorialFinished }
                && !SceneChanger.Instance.GetNowScene().HasSafeWayBack);
        CanvasManager.Instance.StartRoutine(Run());
    }

    IEnumerator Run()
    {
        // There is no scene yet, but a failed request needs a canvas for its dialog.
        var canvas = CanvasManager.SetupCanvas(CanvasManager.Instance.Object, "UICanvas", 0);
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.Main,
            canvas.Object.Find(CanvasManager.CanvasContentName)!);

        var server = ServerAccessManager.Instance;
        server.Setup();
        yield return server.AppEndpointConfig(reply => server.URL = reply.gapi_ep);
        yield return AskForVersion();
        yield return ScreenOutCoverManager.Instance.Setup();
        SceneChanger.Instance.MoveScene(m_firstScene);
    }

    /// <summary>Shows a unit as on its card, or in a costume, whether the player has it or not.</summary>
    static void OpenUnitPage(cIconKeysData icon)
    {
        if (icon is cIconKeysDataUnitSkin { UnitData: PlayerData wearer }) HomeWindowPageUnitDetailRework.Open(wearer);
        if (icon is not cIconKeysDataUnit { UnitData.Id: var card } unit) return;

        if (unit.IsBomUnitIcon)
        {
            if (GameDataFactory.Instance.CreateBomData(card) is { } support) HomeWindowPageBomDetail.Open(support);
        }
        else if (GameDataFactory.Instance.CreatePlayerData(card) is { } player)
            HomeWindowPageUnitDetailRework.Open(player);
    }

    static void SayNotOpened() => cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.ADDRESS_NOT_OPENED));

    static IEnumerator AskForRetry()
    {
        yield return Wait.ForEnd(static end => WindowConnectionErrorPopupPage.Open(
            cMessageExpand.GetMessage(ClientSettings.HostTrouble?.Invoke() ?? eMessage.NETWORK_ERROR_UNKNOWN),
            WindowConnectionErrorPopupPage.Layout.Retry, popup =>
        {
            popup.OnRetry = end;
            popup.OpenAboveCovers();
        }));
        yield return AskForVersion();
    }

    /// <summary>Asks for the version of the content, which is part of its addresses.</summary>
    static Routine? AskForVersion() =>
        ServerAccessManager.Instance.GetAssetBundleVersion(
            static reply => cConstData.AbVer = reply.ab_version, ignoreError: true);
}
