namespace Vantor.Sdk;

/// <summary>The platform's own library on a device.</summary>
public interface INativePlugin
{
    LoginInfo loginInfo { get; }

    /// <summary>Null if the library couldn't provide any.</summary>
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

    /// <summary>Completes without a value when the toast has been shown.</summary>
    Observable<Unit> ShowToastAsObservable(string message);

    bool IsVantorGamesStoreInstalled();
}

public enum WebViewPageKind { Profile = 1, Support = 2, Inquiry = 3, Settings = 4, Invite = 5 }

public enum WebViewEventKind { Succeeded = 1, Failed = 2, Cancelled = 3 }

/// <summary>How the player has left a page of the platform.</summary>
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
