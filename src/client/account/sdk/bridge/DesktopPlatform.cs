using kvo.engine.system;

namespace Vantor.Sdk;

/// <summary>
/// Stands in for the platform's own library on a desktop: it knows what a settings file says, opens pages in the
/// browser, and shows toasts as the game does. The file names the platform's addresses, too.
/// </summary>
public sealed class DesktopPlatform
{
    const string LibraryClass = "com.vantor.sdk.NativePlugin";

    readonly string m_listener;
    readonly PlatformFile m_file;

    DesktopPlatform(string listener, PlatformFile file) => (m_listener, m_file) = (listener, file);

    /// <summary>Lets the platform's start find this library. The file is read then.</summary>
    public static void Provide(string path) => NativeObject.Provide(LibraryClass, arguments =>
    {
        var file = JsonMapperSettings.Mapper.Read<PlatformFile>(File.ReadAllText(path)) ?? new PlatformFile();
        CoreApi.Endpoint = file.endpoint;
        CoreApi.EndpointSandbox = file.endpointSandbox;
        RestApi.RelayEndpoint = file.relay;
        RestApi.RelayEndpointSandbox = file.relaySandbox;
        return new DesktopPlatform((string)arguments[0]!, file);
    });

    void SetUp() { }
    void TearDown() { }

    string GetLoginInfoAsJson() => JsonTree.Write(m_file.loginInfo);
    string GetSdkSettingsAsJson() => JsonTree.Write(m_file.settings);
    string GetSocialApiInfoAsJson() => JsonTree.Write(m_file.socialApiInfo);
    string GetCommunityInfoAsJson() => JsonTree.Write(m_file.communityInfo);

    void OpenWebView(int page, string? url, string subjectId)
    {
        bool isOpen = Open(url ?? PageOf(((WebViewPageKind)page).ToString()));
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

    void OpenGameStore() => Open(PageOf("GameStore"));
    void OpenMyGames() => Open(PageOf("MyGames"));
    void OpenInformation() => Open(PageOf("Information"));
    void OpenCommunity() => Open(PageOf("Community"));
    void OpenTermsOfService() => Open(PageOf("TermsOfService"));
    void OpenUpgradeDialogForGuest() => Open(PageOf("Upgrade"));
    void OpenRecommendedGame(string? appId) => Open(PageOf($"Game/{appId}"));

    string? PageOf(string name) => m_file.pages.GetValueOrDefault(name);

    static bool Open(string? page)
    {
        if (string.IsNullOrEmpty(page)) cToastTypeExpand.SayNotReady();
        else NativeApi.OpenUrl(page);
        return !string.IsNullOrEmpty(page);
    }

    void Answer(string method, Dictionary<string, object?> members) =>
        NativeObject.Send(m_listener, method, JsonTree.Write(members));

    sealed class PlatformFile
    {
        public string endpoint = "", endpointSandbox = "", relay = "", relaySandbox = "";
        public object? settings, loginInfo, socialApiInfo, communityInfo;

        /// <summary>The address of each page by its name: "Profile", "GameStore" and so on.</summary>
        public Dictionary<string, string> pages = [];
        public List<object?> games = [];
    }
}
