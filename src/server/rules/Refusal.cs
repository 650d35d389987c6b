using kvo.api;

namespace kvo.server.rules;

/// <summary>Refuses a request. All its changes are undone.</summary>
public sealed class Refusal : Exception
{
    Refusal(int status, string message, string? word = null) : base(message) => (Status, Word) = (status, word);

    public int Status { get; }

    /// <summary>One of the <see cref="ApiCodes"/>; 0 for most refusals.</summary>
    public int Code { get; private init; }

    /// <summary>The reason, in a word that the client knows.</summary>
    public string? Word { get; }

    /// <summary>Refuses with one of the words that the operation's description lists.</summary>
    public static Refusal Because(string word) => new(422, word, word);

    /// <summary>
    /// Refuses a request that no screen sends, with invalid amounts, or with things that don't exist or belong to
    /// others.
    /// </summary>
    public static Refusal Invalid(string message) => new(400, message);

    /// <summary>Refuses a request of a player who isn't logged in any more. The client leads to the title.</summary>
    public static Refusal LoggedOut(string message) => new(400, message) { Code = ApiCodes.LoggedOut };

    /// <summary>
    /// Leaves something out that the player can do without. The client says so and goes on as after a success, while
    /// every other refusal leads back to the title.
    /// </summary>
    public static Refusal WithNotice(string message) => new(200, message);

    /// <summary>
    /// Refuses a login whose account is gone. The client offers to begin anew, so no other refusal may look like this.
    /// </summary>
    public static Refusal UnknownLogin(string message) => new(401, message);
}
