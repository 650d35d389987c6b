using kvo.api;
using KvoServerApiInterface.Core.Domain.System;
using ServerData;

namespace kvo.client.net;

/// <summary>
/// Sends a request and handles its reply in this order: the operation's own values, the game's clock, the player's
/// state, the caller.
/// </summary>
/// <param name="fill">Reads the values of a successful reply that aren't part of its change set.</param>
/// <param name="synchronizer">Null leaves the player's state as it is.</param>
public sealed class ServerRequestService<TRequest, TResponseData>(
    TRequest request, Action<TResponseData, IResponseOkv>? fill, IResponseDataSynchronizer? synchronizer,
    bool ignoreError = false) : IServerRequestService
    where TRequest : class, IRequestOkv
    where TResponseData : ResponseDataBase, new()
{
    readonly TResponseData m_responseData = new();

    public IRequestOkv Request => request;
    public bool IgnoreError => ignoreError;
    public bool NeedContinue => (request.Response?.ApiStatus as ApiStatus)?.code == ApiCodes.AskAgain;
    public bool CanRetry => request.HttpStatusCode == 0;
    public Func<TResponseData, Task>? SuccessAction { get; set; }
    public Action<Exception>? ErrorAction { get; set; }

    public async Task Execute(IKvoServerRequestService client, CancellationToken token)
    {
        try
        {
            request.HttpStatusCode = 0;
            request.Response = null;
            await client.CallApi(request, token);
            token.ThrowIfCancellationRequested();
            await OnReceiveResponse(request.Response!);
        }
        catch (Exception error)
        {
            // After a call was cancelled, nobody is interested in its result.
            if (token.IsCancellationRequested) return;

            Log.Error(error, request.API);
            ErrorAction?.Invoke(error);
        }
    }

    Task OnReceiveResponse(IResponseOkv reply)
    {
        m_responseData.ClearShared();
        fill?.Invoke(m_responseData, reply);
        if (reply.SyncTime > 0) ClientTime.SetServerTime(reply.SyncTime);
        if (synchronizer != null)
        {
            if (reply.SyncData is SyncData changes) ChangeSet.Fill(m_responseData, changes);
            ChangeSet.Split(m_responseData);
            ChangeSet.Apply(m_responseData, synchronizer);
        }
        return SuccessAction?.Invoke(m_responseData) ?? Task.CompletedTask;
    }
}
