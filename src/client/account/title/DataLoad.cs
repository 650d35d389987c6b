using System.Collections;
using ServerData;

namespace kvo.client.account;

/// <summary>Sends many requests in a row, and loads lists page by page. The first failure ends everything.</summary>
sealed class DataLoad
{
    string? m_nextPage;

    public bool HasFailed { get; private set; }

    public void Done(ResponseDataBase reply) { }
    public void Page(ResponseDataBase reply) => m_nextPage = reply.sequenceToken;
    public void Page(GetQuestsResponseData reply) => m_nextPage = reply.seqToken;
    public void Fail(Exception error) => HasFailed = true;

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
}
