namespace Vantor.Sdk;

/// <summary>Something that a player has done, for friends to read.</summary>
public sealed class Activity
{
    public string? title, url, mobileUrl, touchUrl;
}

public sealed class Message
{
    public string? title, body;
    public List<string> recipients = [];
    public List<Url> urls = [];
}

/// <summary>The target of a message on one kind of device.</summary>
public sealed class Url
{
    public string? value;

    /// <summary>One of the values in <see cref="Type"/>.</summary>
    public string? type;

    public static class Type
    {
        public const string Mobile = "mobile";
        public const string Touch = "touch";
        public const string Canvas = "canvas";
    }
}

/// <summary>The reply of the game's own server, by way of the relay.</summary>
public sealed class MakeRequestResult
{
    /// <summary>The relay's own status.</summary>
    public int statusCode;

    /// <summary>The status of the game's server.</summary>
    public int rc;

    public string? body;
    public Dictionary<string, string>? headers;
}
