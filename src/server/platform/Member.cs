using kvo.server.accounts;

namespace kvo.server.platform;

/// <summary>Somebody whom the platform knows.</summary>
/// <param name="Grade">"1" is a guest, who may not write to others.</param>
public sealed record Member(string Id, string Nickname, string Grade, params string[] Friends)
{
    public string SecondaryId { get; } = RandomText.Secret();
    public string Token { get; } = RandomText.Secret();
    public string TokenSecret { get; } = RandomText.Secret();

    /// <summary>With it he logs in to the sandbox.</summary>
    public string Password { get; } = RandomText.Secret();

    /// <summary>The texts that others have sent.</summary>
    public List<string> Inbox { get; } = [];

    /// <summary>What he has done, for his friends to read.</summary>
    public List<string> Activities { get; } = [];

    /// <summary>What the game keeps with him.</summary>
    public OrderedDictionary<string, string> Notes { get; } = [];

    /// <summary>The ids of those whom he doesn't want to hear of.</summary>
    public List<string> Ignored { get; } = [];

    public bool IsGuest => Grade == "1";

    internal Dictionary<string, object> Profile => new()
    {
        ["id"] = Id,
        ["nickname"] = Nickname,
        ["displayName"] = Nickname,
        ["hasApp"] = true,
        ["userType"] = IsGuest ? "guest" : "member",
        ["grade"] = Grade,
    };
}
