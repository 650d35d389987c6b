using kvo.client.account;
using kvo.client.player;
using kvo.client.tests.ui;
using kvo.database;
using kvo.engine.templates;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.client.tests.net;

/// <summary>A game with its front door, the dialogs that it opens, and scenes to go to.</summary>
public abstract class NetTest : UiTest
{
    static readonly eMessage[] Messages =
    [
        eMessage.NETWORK_ERROR_UNKNOWN, eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE, eMessage.NETWORK_ERROR_WITH_API_STATUS_CODE,
        eMessage.ASSET_BUNDLE_VERSION_UPDATED, eMessage.GAME_DATE_CHANGED, eMessage.CANCEL_TEXT, eMessage.TITLE_APPLICATION_UPDATE, eMessage.TITLE_MAINTENANCE,
    ];

    protected NetTest()
    {
        StorePopup<WindowPopupPage>("Common_BasePopup", "OnDecideButton", "m_buttons", "  - layout = Ok, button = Ok");
        StorePopup<WindowMaintenancePopup>("Common_MaintenancePopup", "OnOkButton");
        StorePopup<WindowConnectionErrorPopupPage>("Common_ConnectionErrorPopup", "OnRetryButton", "m_buttons", "  - layout = Retry, button = Ok", "  - layout = GoToTitle, button = Title");
        StoreTables((MasterDataTables.FILE_NAME_MESSAGE_DATA, new cMessageDataTable { table = [.. Messages.Select(static id => new cMessageData { id = id, message = $"{id} {{0}} {{1}}" })] }));
        Host.Scenes.Source = _ => [TemplateReader.Read("scene", "Scene\n  + TestScene", Host.Assets.Components, this)];
        new SceneObject("SceneChanger").Add<SceneChanger>();
        new SceneObject("cWalletManager").Add<cWalletManager>();
        Door = new SceneObject("ServerAccessManager").Add<ServerAccessManager>();
        SceneChanger.Instance.MoveScene(SceneType.Home);
        Until(static () => !SceneChanger.Instance.IsChanging);
    }

    protected ServerAccessManager Door { get; }

    protected static bool IsCovered => CanvasCoverManager.Instance.GetCanvasCover(CanvasCoverManager.Type.Connecting)!.IsActive;
    protected static SceneType NowScene => SceneChanger.Instance.GetNowScene().SceneType;

    /// <summary>The text of the dialog that is open, or nothing.</summary>
    protected static string Dialog => OpenPage?.Object.Find<TextLabel>("Text")!.Text ?? "";

    protected static bool OffersRetry => Dialog != "" && OpenPage is WindowConnectionErrorPopupPage page && page.Object.Find("Ok")!.IsActive;

    static WindowCreatePage? OpenPage => SceneObject.FindAllAnywhere<WindowCreatePage>().Find(static page => !page.IsStartClosing);

    /// <summary>Presses a button of the dialog that is open: "Ok", which is also the retry, or "Title".</summary>
    protected void Press(string button)
    {
        OpenPage!.Object.Find<Button>(button)!.Click.Invoke();
        Frames(3);
    }

    protected void Until(Func<bool> condition, int frames = 600)
    {
        for (int i = 0; i < frames && !condition(); i++) Host.Frame();
        Assert.True(condition(), $"{Dialog}\n{string.Join("\n", Complaints)}");
    }

    void StorePopup<T>(string name, string ok, params string[] buttons) => Store((path, writer) => writer.AddTemplate(path, $"""
        {name}
          + {typeof(T).Name}
            m_text = Text:TextLabel
            m_title = Heading
            m_titleText = Heading:TextLabel
        {string.Concat(buttons.Select(static line => $"    {line}\n"))}  + Canvas
          Text
            + TextLabel
          Heading
            + TextLabel
          Ok
            + Button
            click -> :{typeof(T).Name}.{ok}()
          Title
            + Button
            click -> :{typeof(T).Name}.{(ok == "OnRetryButton" ? "OnGoToTitleButton" : ok)}()
        """), $"UI/Common/{name}.prefab");
}

public sealed class TestScene : BaseScene
{
    public override ePreloadType PreloadType => ePreloadType.DontNeed;
}
