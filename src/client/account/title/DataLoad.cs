using System.Collections;
using ServerData;

namespace kvo.client.account;

/// <summary>
/// Sends many requests in a row, and loads lists page by page. The first one that the player gives up ends everything.
/// </summary>
sealed class DataLoad
{
    /// <summary>Sends a request, and returns what to wait for.</summary>
    public delegate object? Request(Action<ResponseDataBase> onSuccess, Action<Exception> onError);
    public delegate object? NextPage(string token, Action<ResponseDataBase> onSuccess, Action<Exception> onError);

    string? m_nextPage;

    public bool HasFailed { get; private set; }

    public IEnumerator Run(params Request[] requests)
    {
        foreach (var request in requests)
        {
            if (HasFailed) yield break;

            yield return request(Succeed, Fail);
        }
    }

    public IEnumerator RunPaged(Request first, NextPage next)
    {
        m_nextPage = null;
        yield return Run(first);
        while (!HasFailed && m_nextPage is { Length: > 0 } token)
        {
            m_nextPage = null;
            yield return next(token, Succeed, Fail);
        }
    }

    // If the player's second try succeeds, both callbacks come: first the failure, then the success.
    void Fail(Exception error) => HasFailed = true;

    void Succeed(ResponseDataBase reply)
    {
        HasFailed = false;
        m_nextPage = reply is GetQuestsResponseData quests ? quests.seqToken : reply.sequenceToken;
    }
}
