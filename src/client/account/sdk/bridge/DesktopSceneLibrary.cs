using System.Net.NetworkInformation;
using kvo.engine.system;

namespace Vantor.Sdk;

/// <summary>
/// Replaces the platform's library for dialogs and the network state: dialogs are pages and popups of the game.
/// </summary>
sealed class DesktopSceneLibrary
{
    static readonly Dictionary<WebViewPage, string> PageNames = new()
    {
        [WebViewPage.Profile] = "Profile",
        [WebViewPage.Support] = "Support",
        [WebViewPage.Inquiry] = "Inquiry",
        [WebViewPage.Setting] = "Settings",
        [WebViewPage.Invite] = "Invite",
        [WebViewPage.GuestUpgrade] = "Upgrade",
    };

    readonly string m_listener;
    readonly PlatformFile m_file;

    public DesktopSceneLibrary(string listener, PlatformFile file)
    {
        (m_listener, m_file) = (listener, file);
        NetworkChange.NetworkAvailabilityChanged += ReportNetwork;
        ReportNetwork(NetworkInterface.GetIsNetworkAvailable());
    }

    void Destroy() => NetworkChange.NetworkAvailabilityChanged -= ReportNetwork;

    void ShowNetworkErrorDialog(string title, string message) =>
        WindowPopupPage.Open(title, message, WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());

    void OpenInviteDialog() => m_file.Open(PageNames[WebViewPage.Invite]);
    void OpenUpgradeDialogForGuest() => m_file.Open(PageNames[WebViewPage.GuestUpgrade]);

    void OpenWebView(int page, string? url)
    {
        if (!string.IsNullOrEmpty(url)) PlatformFile.OpenAddress(url);
        else m_file.Open(PageNames.GetValueOrDefault((WebViewPage)page, ""));
    }

    void Log(string text) => Logger.Log(text);
    void LogException(string text) => Logger.LogError(text);

    void ReportNetwork(object? sender, NetworkAvailabilityEventArgs change) => ReportNetwork(change.IsAvailable);

    void ReportNetwork(bool isConnected) => NativeObject.Send(m_listener, "ReceiveNetwork",
        JsonTree.Write(new Dictionary<string, object?> { ["connected"] = isConnected }));
}
