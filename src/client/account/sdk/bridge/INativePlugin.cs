namespace Vantor.Sdk;

/// <summary>What the platform's own library can do on a device.</summary>
public interface INativePlugin
{
    LoginInfo loginInfo { get; }

    /// <summary>None when the library couldn't give any.</summary>
    SdkSettings? settings { get; }

    SocialApiInfo socialApiInfo { get; }
    CommunityInfo communityInfo { get; }

    Observable<WebViewEvent> OpenWebViewAsObservable(WebViewPageKind page, string? url);
    void OpenGameStore();
    void OpenMyGames();
    void OpenInformation();
    void OpenTermsOfServiceView();
    void OpenCommunity();
    Observable<List<RecommendedGame>> GetRecommendedGamesAsObservable();
    void OpenRecommendedGame(string? appId);
    void OpenUpgradeDialogForGuest();

    /// <summary>Ends without a value when the toast has been shown.</summary>
    Observable<Unit> ShowToastAsObservable(string message);

    bool IsVantorGamesStoreInstalled();
}

public enum WebViewPageKind { Profile = 1, Support = 2, Inquiry = 3, Settings = 4, Invite = 5 }

public enum WebViewEventKind { Succeeded = 1, Failed = 2, Cancelled = 3 }

/// <summary>How a page of the platform was left.</summary>
public sealed record WebViewEvent
{
    public WebViewEventKind kind { get; init; }
    public List<string>? values { get; init; }
    public string? value { get; init; }
    public string? message { get; init; }
}

public sealed record RecommendedGame
{
    public string? appId { get; init; }
    public string? title { get; init; }
    public string? imageUrl { get; init; }
    public bool isNew { get; init; }
    public bool isMobileApp { get; init; }
    public bool isWebApp { get; init; }
}
