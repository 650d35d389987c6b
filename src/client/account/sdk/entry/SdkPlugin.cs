namespace Vantor.Sdk;

/// <summary>
/// The entry to the publisher's platform. Nothing of it runs before <see cref="Initialize"/>, which a <see
/// cref="Vantor"/> in a scene calls.
/// </summary>
public static class SdkPlugin
{
    const string LogPrefix = "[VANTOR SDK Plugin]: ";

    static readonly SdkSettings NoSettings = new(null, null, null, null, null, null);

    // These records are replaced as a whole, so that requests on other threads read either the old one or the new one.
    static volatile LoginInfo? _loginInfo;
    static volatile SdkSettings? _settings;
    static bool _initialized;
    static IDisposable? s_log;

    /// <summary>
    /// The game's settings. As long as the platform hasn't provided any, they are empty, and nothing can be signed.
    /// </summary>
    public static SdkSettings settings => (_settings ??= nativeBridge.settings) ?? NoSettings;

    public static LoginInfo loginInfo
    {
        get => _loginInfo ??= nativeBridge.loginInfo;
        set => _loginInfo = value;
    }

    public static SocialApiInfo socialApiPath => nativeBridge.socialApiInfo;
    public static CommunityInfo communityInfo => nativeBridge.communityInfo;
    public static INativePlugin nativeBridge => AndroidNativePlugin.instance;

    public static void Initialize()
    {
        if (_initialized) return;

        s_log?.Dispose();
        s_log = Logger.logStream.Where(IsWritten).Subscribe(Write);
        GameHost.AtEnd(End);
        AndroidNativePlugin.Initialize();
        _initialized = true;
    }

    public static void UpdateSecurityToken(SecurityToken token) => loginInfo = loginInfo with { securityToken = token };

    public static Observable<WebViewEvent> OpenProfileViewAsObservable() => Open(WebViewPageKind.Profile);
    public static Observable<WebViewEvent> OpenSupportViewAsObservable() => Open(WebViewPageKind.Support);
    public static Observable<WebViewEvent> OpenInquiryViewAsObservable() => Open(WebViewPageKind.Inquiry);
    public static Observable<WebViewEvent> OpenSettingsViewAsObservable() => Open(WebViewPageKind.Settings);
    public static Observable<WebViewEvent> OpenInviteViewAsObservable() => Open(WebViewPageKind.Invite);

    public static void OpenGameStore() => nativeBridge.OpenGameStore();
    public static void OpenMyGames() => nativeBridge.OpenMyGames();
    public static void OpenCommunity() => nativeBridge.OpenCommunity();
    public static void OpenInformation() => nativeBridge.OpenInformation();
    public static void OpenTermsOfServiceView() => nativeBridge.OpenTermsOfServiceView();
    public static void OpenUpgradeDialogForGuest() => nativeBridge.OpenUpgradeDialogForGuest();

    static Observable<WebViewEvent> Open(WebViewPageKind page) => nativeBridge.OpenWebViewAsObservable(page, null);

    /// <summary>
    /// Plain messages are only written for developers. Without settings it isn't known who plays, so they are written.
    /// </summary>
    static bool IsWritten(Logger.Entry entry) =>
        entry.Level != LogLevel.Info || !AndroidNativePlugin.isInitialized || settings.IsSandbox()
        || !settings.IsProduct();

    static void Write(Logger.Entry entry)
    {
        string text = LogPrefix + entry.Message;
        if (entry.Level == LogLevel.Error) Log.Error(text);
        else if (entry.Level == LogLevel.Warning) Log.Warning(text);
        else Log.Info(text);
    }

    static void End()
    {
        s_log?.Dispose();
        (s_log, _loginInfo, _settings, _initialized) = (null, null, null, false);
    }
}

/// <summary>The platform couldn't be started.</summary>
public sealed class InitializationException : Exception
{
    public InitializationException() { }
    public InitializationException(string message) : base(message) { }
    public InitializationException(string message, Exception inner) : base(message, inner) { }
}
