using System.Collections;
using ServerData;

namespace kvo.client.account;

/// <summary>
/// Sends many requests in a row, and loads lists page by page. The first one that the player gives up ends everything.
/// </summary>
sealed class DataLoad
{
    string? m_nextPage;

    public bool HasFailed { get; private set; }

    // If the player's second try succeeds, both callbacks come: first the failure, then the success.
    public void Fail(Exception error) => HasFailed = true;
    public void Done(ResponseDataBase reply) => HasFailed = false;
    public void Page(ResponseDataBase reply) => Page(reply, reply.sequenceToken);
    public void Page(GetQuestsResponseData reply) => Page(reply, reply.seqToken);

    /// <param name="requests">Each of them returns what to wait for.</param>
    public IEnumerator Run(params Func<object?>[] requests)
    {
        foreach (var request in requests)
        {
            if (HasFailed) yield break;

            yield return request();
        }
    }

    public IEnumerator RunPaged(Func<object?> first, Func<string, object?> next)
    {
        m_nextPage = null;
        yield return Run(first);
        while (!HasFailed && m_nextPage is { Length: > 0 } token)
        {
            m_nextPage = null;
            yield return next(token);
        }
    }

    void Page(ResponseDataBase reply, string? next)
    {
        Done(reply);
        m_nextPage = next;
    }
}
