namespace kvo.server.hosting;

/// <summary>Status codes that make the client do something.</summary>
public static class ApiCodes
{
    public const int AskAgain = 10000001;
    public const int Notice = 10001;
    public const int Maintenance = 90000001;
    public const int ClientTooOld = 90000009;
    public const int AssetsChanged = 90000010;
}
