namespace kvo.server.rules;

/// <summary>A no to a request. Nothing of what the request had changed stays.</summary>
public sealed class Refusal : Exception
{
    Refusal(int status, string message, string? word = null) : base(message) => (Status, Word) = (status, word);

    public int Status { get; }

    /// <summary>The reason as the client knows it.</summary>
    public string? Word { get; }

    /// <summary>Refuses with one of the words that the operation's description lists.</summary>
    public static Refusal Because(string word) => new(422, word, word);

    /// <summary>
    /// Refuses a request that no screen sends: amounts below 1, things of others, things that don't exist.
    /// </summary>
    public static Refusal Invalid(string message) => new(400, message);

    public static Refusal NotLoggedIn(string message) => new(401, message);
}
