using kvo.engine.system;

namespace Vantor.Sdk;

/// <summary>
/// Calls the platform's own library by name. Its answers arrive as messages to this object, each with the id of the
/// call.
/// </summary>
public sealed class AndroidNativePlugin : Component, INativePlugin
{
    const string ObjectName = "VANTOR SDK Plugin Android Bridge";
    const string LibraryClass = "com.vantor.sdk.NativePlugin";

    static AndroidNativePlugin? _instance;

    readonly Dictionary<string, ReplaySubject<WebViewEvent>> _webViewSubjects = [];
    readonly Dictionary<string, ReplaySubject<List<RecommendedGame>>> _getRecommendedGamesSubjects = [];
    readonly Dictionary<string, ReplaySubject<Unit>> _showToastSubjects = [];
    NativeObject? _nativeBridge;

    public static bool isInitialized => _instance != null;

    public static AndroidNativePlugin instance =>
        _instance ?? throw new InvalidOperationException("AndroidNativePlugin is not initialized");

    public LoginInfo loginInfo { get; private set; } = new();
    public SdkSettings? settings { get; private set; }
    public SocialApiInfo socialApiInfo { get; private set; } = new();
    public CommunityInfo communityInfo { get; private set; } = new();

    public static void Initialize()
    {
        var holder = new SceneObject(ObjectName);
        holder.MakePersistent();
        var bridge = holder.Add<AndroidNativePlugin>();
        bridge.SetUp();
        _instance = bridge;
    }

    public Observable<WebViewEvent> OpenWebViewAsObservable(WebViewPageKind page, string? url) =>
        Ask(_webViewSubjects, id => _nativeBridge!.Call("openWebView", (int)page, url, id));

    public Observable<List<RecommendedGame>> GetRecommendedGamesAsObservable() =>
        Ask(_getRecommendedGamesSubjects, id => _nativeBridge!.Call("getRecommendedGames", id));

    public Observable<Unit> ShowToastAsObservable(string message) =>
        Ask(_showToastSubjects, id => _nativeBridge!.Call("showToast", message, id));

    public void OpenGameStore() => Request("openGameStore");
    public void OpenMyGames() => Request("openMyGames");
    public void OpenInformation() => Request("openInformation");
    public void OpenCommunity() => Request("openCommunity");
    public void OpenTermsOfServiceView() => Request("openTermsOfService");
    public void OpenUpgradeDialogForGuest() => Request("openUpgradeDialogForGuest");
    public void OpenOffersAsDialog() => Request("openOffersAsDialog");
    public void OpenOffersAsFullScreen() => Request("openOffersAsFullScreen");
    public void OpenRecommendedGame(string? appId) => Request("openRecommendedGame", appId);
    public void OpenBannerItem(string redirectUrl) => Request("openBannerItem", redirectUrl);

    public bool IsVantorGamesStoreInstalled() => _nativeBridge!.Call<bool>("isVantorGamesStoreInstalled");

    protected override void OnDestroy()
    {
        _nativeBridge?.Call("tearDown");
        if (_instance == this) _instance = null;
    }

    /// <summary>Reads everything that the library provides. The game also works without it.</summary>
    void SetUp()
    {
        _nativeBridge = new NativeObject(LibraryClass, Name);
        try
        {
            _nativeBridge.Call("setUp");
            loginInfo = Fetch<LoginInfo>("getLoginInfoAsJson");
            settings = Fetch<SdkSettings>("getSdkSettingsAsJson");
            socialApiInfo = Fetch<SocialApiInfo>("getSocialApiInfoAsJson");
            communityInfo = Fetch<CommunityInfo>("getCommunityInfoAsJson");
        }
        catch (Exception error)
        {
            // The error's text isn't logged, because it may contain tokens.
            Log.Warning($"The platform's library couldn't be set up: {error.GetType().Name}");
            _nativeBridge.Call("reboot");
        }
    }

    T Fetch<T>(string method) where T : class => Read<T>(_nativeBridge!.Call<string>(method)
        ?? throw new InvalidOperationException($"The platform's library gave nothing for {method}."));

    static T Read<T>(string json) where T : class =>
        JsonMapperSettings.Mapper.Read<T>(json) ?? throw new InvalidOperationException($"No {typeof(T).Name} came.");

    void Request(string method, params object?[] arguments) =>
        GameThread.Current.Post(() => _nativeBridge!.Call(method, arguments));

    /// <summary>Each subscriber makes its own call, on the game's thread, and gets its own answer.</summary>
    static Observable<T> Ask<T>(Dictionary<string, ReplaySubject<T>> waiting, Action<string> call) =>
        Observable.Defer(() =>
        {
            var answer = new ReplaySubject<T>();
            GameThread.Current.Post(() =>
            {
                string id = Guid.NewGuid().ToString("N");
                waiting[id] = answer;
                try { call(id); }
                catch (Exception error)
                {
                    waiting.Remove(id);
                    answer.OnCompleted(Result.Failure(error));
                }
            });
            return answer;
        });

    void OnWebViewResult(string jsonFromAndroid)
    {
        var result = Read<WebViewResult>(jsonFromAndroid);
        if (_webViewSubjects.Remove(result.subjectId, out var subject)) Answer(subject, result.webViewEvent);
    }

    void OnGetRecommendedGamesResult(string jsonFromAndroid)
    {
        Log.Warning("OnGetRecommendedGamesResult " + jsonFromAndroid);
        var result = Read<GetRecommendedGamesResult>(jsonFromAndroid);
        if (_getRecommendedGamesSubjects.Remove(result.subjectId, out var subject))
            Answer(subject, result.isError ? [] : result.games ?? []);
    }

    void OnShowToastResult(string jsonFromAndroid)
    {
        if (_showToastSubjects.Remove(Read<ShowToastResult>(jsonFromAndroid).subjectId, out var subject))
            subject.OnCompleted();
    }

    static void Answer<T>(ReplaySubject<T> subject, T value)
    {
        subject.OnNext(value);
        subject.OnCompleted();
    }

    sealed class WebViewResult
    {
        public string subjectId = "";
        public WebViewEvent webViewEvent = new();
    }

    sealed class GetRecommendedGamesResult
    {
        public string subjectId = "";
        public bool isError;
        public List<RecommendedGame>? games;
    }

    sealed class ShowToastResult
    {
        public string subjectId = "";
    }
}
