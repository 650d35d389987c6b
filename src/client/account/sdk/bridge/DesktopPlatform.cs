using kvo.engine.system;

namespace Vantor.Sdk;

/// <summary>
/// Replaces the platform's own library on desktops: it reads a settings file, opens pages in the browser, and shows
/// toasts like the game.
/// </summary>
public sealed class DesktopPlatform
{
    const string LibraryClass = "com.vantor.sdk.NativePlugin";
    const string SceneLibraryClass = "com.vantor.sdk.SdkPlugin";

    readonly string m_listener;
    readonly PlatformFile m_file;

    DesktopPlatform(string listener, PlatformFile file) => (m_listener, m_file) = (listener, file);

    /// <summary>Starts the platform above all scenes, with its side menu.</summary>
    /// <param name="settings">The text of a settings file, which contains secrets.</param>
    public static void Start(string settings)
    {
        Provide(settings);
        GameHost.Running.Assets.LoadBuiltIn<SceneObject>("Scenes/platform")!.Copy().MakePersistent();
    }

    /// <summary>Provides the libraries and addresses that the platform needs when it starts.</summary>
    public static void Provide(string settings)
    {
        var file = JsonMapperSettings.Mapper.Read<PlatformFile>(settings) ?? new PlatformFile();
        CoreApi.Endpoint = file.endpoint;
        CoreApi.EndpointSandbox = file.endpointSandbox;
        RestApi.RelayEndpoint = file.relay;
        RestApi.RelayEndpointSandbox = file.relaySandbox;
        NativeObject.Provide(LibraryClass, arguments => new DesktopPlatform((string)arguments[0]!, file));
        NativeObject.Provide(SceneLibraryClass, arguments => new DesktopSceneLibrary((string)arguments[0]!, file));
    }

    void SetUp() { }
    void TearDown() { }

    string GetLoginInfoAsJson() => JsonTree.Write(m_file.loginInfo);
    string GetSdkSettingsAsJson() => JsonTree.Write(m_file.settings);
    string GetSocialApiInfoAsJson() => JsonTree.Write(m_file.socialApiInfo);
    string GetCommunityInfoAsJson() => JsonTree.Write(m_file.communityInfo);

    void OpenWebView(int page, string? url, string subjectId)
    {
        bool isOpen =
            url == null ? m_file.Open(((WebViewPageKind)page).ToString()) : PlatformFile.OpenAddress(url);
        Answer("OnWebViewResult", new()
        {
            ["subjectId"] = subjectId,
            ["webViewEvent"] = new Dictionary<string, object?>
            {
                ["kind"] = isOpen ? WebViewEventKind.Succeeded : WebViewEventKind.Failed,
            },
        });
    }

    void GetRecommendedGames(string subjectId) =>
        Answer("OnGetRecommendedGamesResult", new() { ["subjectId"] = subjectId, ["games"] = m_file.games });

    void ShowToast(string message, string subjectId)
    {
        cToastTypeExpand.MakeToast(eToastType.Center, message);
        Answer("OnShowToastResult", new() { ["subjectId"] = subjectId });
    }

    void OpenGameStore() => m_file.Open("GameStore");
    void OpenMyGames() => m_file.Open("MyGames");
    void OpenInformation() => m_file.Open("Information");
    void OpenCommunity() => m_file.Open("Community");
    void OpenTermsOfService() => m_file.Open("TermsOfService");
    void OpenUpgradeDialogForGuest() => m_file.Open("Upgrade");
    void OpenOffersAsDialog() => m_file.Open("Offers");
    void OpenOffersAsFullScreen() => m_file.Open("Offers");
    void OpenRecommendedGame(string? appId) => m_file.Open($"Game/{appId}");
    void OpenBannerItem(string redirectUrl) => PlatformFile.OpenAddress(redirectUrl);

    /// <summary>This store doesn't exist on desktops.</summary>
    bool IsVantorGamesStoreInstalled() => false;

    void Answer(string method, Dictionary<string, object?> members) =>
        NativeObject.Send(m_listener, method, JsonTree.Write(members));
}
