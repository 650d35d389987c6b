/*
 * Builds the client that the network tests run: dialog templates and tables are stored first, then
 * the managers are created, and a first move leads to the home scene. The dialogs share one
 * layout, so a test reads the open one through Dialog and answers it with Press, whichever page
 * class is behind it; OpenPage finds that page for both. Subclasses add tables by overriding
 * Tables, which is read while this constructor runs.
 */
using kvo.client.tests.ui;
using kvo.engine.templates;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.client.tests.net;

/// <summary>A game with its server client, its dialogs, and some scenes.</summary>
public abstract class NetTest : UiTest
{
    /// <summary>
    /// The texts differ from each other, so a test can tell from Dialog alone which message was
    /// chosen. The client fills in {0} and {1}, as in "status 400 code 77".
    /// </summary>
    static readonly Dictionary<eMessage, string> Messages = new()
    {
        [eMessage.NETWORK_ERROR_UNKNOWN] = "unknown error",
        [eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE] = "status {0}",
        [eMessage.NETWORK_ERROR_WITH_API_STATUS_CODE] = "status {0} code {1}",
        [eMessage.ASSET_BUNDLE_VERSION_UPDATED] = "new assets",
        [eMessage.LOGGED_OUT] = "logged out",
        [eMessage.GAME_DATE_CHANGED] = "new day",
        [eMessage.CANCEL_TEXT] = "cancelled",
        [eMessage.TITLE_APPLICATION_UPDATE] = "new client",
        [eMessage.TITLE_MAINTENANCE] = "{0} is closed",
        [eMessage.LOGIN_UNKNOWN] = "unknown login",
        [eMessage.HOST_NOT_REACHED] = "no host",
    };

    /// <summary>
    /// The templates have the same two buttons, Ok and Title, bound to the methods named here; for
    /// maintenance both call OnOkButton.
    /// </summary>
    static readonly Dictionary<string, string> Popups = new()
    {
        ["UI/Common/Common_BasePopup.prefab"] =
            Popup<WindowPopupPage>("OnDecideButton", "OnCancelButton", "m_buttons", "  - layout = Ok, button = Ok"),
        ["UI/Common/Common_MaintenancePopup.prefab"] = Popup<WindowMaintenancePopup>("OnOkButton", "OnOkButton"),
        ["UI/Common/Common_ConnectionErrorPopup.prefab"] =
            Popup<WindowConnectionErrorPopupPage>("OnRetryButton", "OnGoToTitleButton", "m_buttons",
                "  - layout = Retry, button = Ok", "  - layout = GoToTitle, button = Title"),
    };

    protected NetTest()
    {
        Store(static (path, writer) => writer.AddTemplate(path, Popups[path]), [.. Popups.Keys]);
        cMessageData[] messages =
            [.. Messages.Select(static text => new cMessageData { id = text.Key, message = text.Value })];
        // The override of Tables runs before the constructor body of its class, so it can't use
        // what that body sets. The message table is added here, and an override leaves it out.
        StoreTables(
            [.. Tables, (MasterDataTables.FILE_NAME_MESSAGE_DATA, new cMessageDataTable { table = messages })]);
        // Whatever scene is asked for, the same small TestScene is built; the tests tell scenes
        // apart by their type.
        Host.Scenes.Source = _ => [TemplateReader.Read("scene", "Scene\n  + TestScene", Host.Assets.Components, this)];
        Manager<SceneChanger>();
        Manager<cWalletManager>();
        Door = Manager<ServerAccessManager>();
        SceneChanger.Instance.MoveScene(SceneType.Home);
        Until(static () => !SceneChanger.Instance.IsChanging);
    }

    protected ServerAccessManager Door { get; }

    /// <summary>Master data that a test needs beside the messages.</summary>
    protected virtual (string Name, DataAsset Table)[] Tables => [];

    protected static bool IsCovered =>
        CanvasCoverManager.Instance.GetCanvasCover(CanvasCoverManager.Type.Connecting)!.IsActive;
    protected static SceneType NowScene => SceneChanger.Instance.GetNowScene().SceneType;

    /// <summary>The text of the open dialog; empty if there is none.</summary>
    protected static string Dialog => OpenPage?.Object.Find<TextLabel>("Text")!.Text ?? "";

    protected override string Situation => $"{Dialog}\n{base.Situation}";

    /// <summary>
    /// Other dialogs have a button Ok too, so the class of the page is checked as well, and an
    /// inactive button counts as no offer.
    /// </summary>
    protected static bool OffersRetry =>
        Dialog != "" && OpenPage is WindowConnectionErrorPopupPage page && page.Object.Find("Ok")!.IsActive;

    /// <summary>
    /// A page that has begun to close doesn't count any more, even if its object still exists.
    /// </summary>
    static WindowCreatePage? OpenPage =>
        SceneObject.FindAllAnywhere<WindowCreatePage>().Find(static page => !page.IsStartClosing);

    /// <summary>Presses a button of the open dialog: "Ok", which also tries again, or "Title".</summary>
    protected void Press(string button)
    {
        OpenPage!.Object.Find<Button>(button)!.Click.Invoke();
        Frames(3);
    }

    /// <summary>
    /// Field lines get four spaces, like m_text, and end with a line break, so the Canvas component
    /// starts on a line of its own even when no fields are passed.
    /// </summary>
    static string Popup<T>(string ok, string title, params string[] fields) => $"""
        Popup
          + {typeof(T).Name}
            m_text = Text:TextLabel
            m_title = Heading
            m_titleText = Heading:TextLabel
        {string.Concat(fields.Select(static line => $"    {line}\n"))}  + Canvas
          Text
            + TextLabel
          Heading
            + TextLabel
          Ok
            + Button
            click -> :{typeof(T).Name}.{ok}()
          Title
            + Button
            click -> :{typeof(T).Name}.{title}()
        """;
}

public sealed class TestScene : BaseScene
{
    public override ePreloadType PreloadType => ePreloadType.DontNeed;

    /// <summary>Begins a change of home states, which drops everything that is still loading for the screen.</summary>
    public void BeginStateChange() => GetStateManager.Subject.OnNext(WindowStateManager.Event.StartChangeState);
}
