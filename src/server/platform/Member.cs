using kvo.server.accounts;

namespace kvo.server.platform;

/// <summary>A member of the simulated platform.</summary>
/// <param name="Grade">"1" is a guest, who may not write to others.</param>
public sealed record Member(string Id, string Nickname, string Grade, params string[] Friends)
{
    public string SecondaryId { get; } = RandomText.Secret();
    public string Token { get; } = RandomText.Secret();
    public string TokenSecret { get; } = RandomText.Secret();

    /// <summary>The password for the login to the sandbox.</summary>
    public string Password { get; } = RandomText.Secret();

    /// <summary>The messages from others.</summary>
    public List<string> Inbox { get; } = [];

    /// <summary>What the member has done, for friends to read.</summary>
    public List<string> Activities { get; } = [];

    /// <summary>The values that the game stores for the member.</summary>
    public OrderedDictionary<string, string> Notes { get; } = [];

    /// <summary>The ids of the members whom this one ignores.</summary>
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
