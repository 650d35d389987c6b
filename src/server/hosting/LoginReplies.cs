namespace kvo.server.hosting;

/// <summary>
/// The last replies before a login, in case the client didn't receive them, because a new account is created only
/// once. They contain secrets, so they are only kept in memory, and only the same request gets them.
/// </summary>
sealed class LoginReplies
{
    const int Kept = 16;

    readonly Lock m_gate = new();
    readonly OrderedDictionary<string, Answer> m_answers = [];

    /// <param name="text">The signed text.</param>
    public Answer GetOrAsk(string? requestId, string path, string text, Func<Answer> ask)
    {
        if (string.IsNullOrEmpty(requestId)) return ask();

        lock (m_gate)
        {
            string key = $"{requestId} {path} {text}";
            if (m_answers.TryGetValue(key, out var known)) return known;

            var answer = ask();
            m_answers[key] = answer;
            if (m_answers.Count > Kept) m_answers.RemoveAt(0);
            return answer;
        }
    }
}
