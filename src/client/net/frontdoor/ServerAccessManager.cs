using System.Collections;
using System.Runtime.CompilerServices;
using kvo.api;
using KvoServerApiInterface.Core.Domain.System;
using Microsoft.Extensions.DependencyInjection;
using ServerData;

namespace kvo.client.net;

/// <summary>
/// The only way to the game's server. Every operation is one method. It returns a routine that ends when the call is
/// over. <c>onSuccess</c> gets the reply after the player's state was updated; <c>onError</c> is called before the
/// player is asked what to do about a failure. If the player tries again and it works, <c>onSuccess</c> still follows.
/// Requests are sent one at a time, in the order of the calls.
/// <para>To add an operation, write one more method beside those of its topic.</para>
/// </summary>
public sealed partial class ServerAccessManager : SceneSingleton<ServerAccessManager>
{
    const int DefaultTimeout = 5;

    /// <summary>The number of entries in a page, for lists that are read to their end.</summary>
    const int PageSize = 100;

    readonly CoreLifetimeScope m_scope = new();
    readonly LinkedList<RequestTask> reservedTasks = [];
    readonly List<RequestTask> runningTasks = [];
    readonly Dictionary<Type, RequestTask> errorTaskCache = [];
    IKvoServerRequestService client = null!;
    string url = "";

    public string URL
    {
        get => url;
        set
        {
            url = value;
            client.BasePath = value.TrimEnd('/') + "/api/";
        }
    }

    /// <summary>Reports for developers: requests, replies and failures.</summary>
    public Observable<LogEvent> Events => m_scope.Container.GetRequiredService<Subject<LogEvent>>();

    public bool IsConnecting => reservedTasks.Count > 0 || runningTasks.Count > 0;

    /// <summary>Begins with the address from the program's settings. The server may name another one later.</summary>
    public void Setup() => URL = string.IsNullOrEmpty(url) ? ClientSettings.GameApi : url;

    public IEnumerator Connecting()
    {
        while (IsConnecting) yield return null;
    }

    /// <summary>Cancels the running call and all waiting ones. None of them calls back any more.</summary>
    public void ClearTasks()
    {
        while (runningTasks.Count > 0)
        {
            runningTasks[0].Cancel();
            EndTask(runningTasks[0]);
        }
        DropWaiting();
    }

    protected override void ActAwake()
    {
        client = m_scope.Container.GetRequiredService<IKvoServerRequestService>();
        GameHost.AtEnd(Configuration.Clear);
        StartRoutine(ReportStart());
    }

    protected override void ActDestroy()
    {
        foreach (var task in runningTasks) task.Cancel();
        m_scope.Dispose();
    }

    protected override void OnFrame()
    {
        if (runningTasks.Count > 0 || reservedTasks.Last is not { } oldest) return;

        reservedTasks.RemoveLast();
        StartTask(oldest.Value);
    }

    // Writes the first report one frame later, because listeners are added meanwhile.
    IEnumerator ReportStart()
    {
        yield return null;
        m_scope.Container.GetRequiredService<Subject<LogEvent>>().OnNext(new LogEvent("Initialize OkvServerService."));
    }

    /// <param name="fill">Reads the values of a successful reply that aren't part of its change set.</param>
    /// <param name="isApplied">False leaves the player's state as it is.</param>
    Routine? Request<TRequest, TData, TResponseData>(IRequestFor<TRequest, TData> request,
        Action<TResponseData>? onSuccess, Action<Exception>? onError,
        Action<TResponseData, TData> fill, bool ignoreError = false, bool isApplied = true)
        where TRequest : class, IRequestFor<TRequest, TData> where TData : class
        where TResponseData : ResponseDataBase, new() =>
        Enqueue(new ServerRequestService<TRequest, TResponseData>((TRequest)request,
            (result, reply) => fill(result, DataOf<TData>(reply)),
            isApplied ? new ResponseDataSynchronizer() : null, ignoreError), onSuccess, onError);

    /// <param name="fill">Called after a success, for operations whose reply has no values of its own.</param>
    Routine? Request<TRequest, TResponseData>(TRequest request, Action<TResponseData>? onSuccess,
        Action<Exception>? onError,
        Action<TResponseData>? fill = null, bool ignoreError = false)
        where TRequest : class, IRequestOkv where TResponseData : ResponseDataBase, new() =>
        Enqueue(new ServerRequestService<TRequest, TResponseData>(request, (result, _) => fill?.Invoke(result),
            new ResponseDataSynchronizer(), ignoreError),
            onSuccess, onError);

    Routine? Enqueue<TRequest, TResponseData>(ServerRequestService<TRequest, TResponseData> service,
        Action<TResponseData>? onSuccess, Action<Exception>? onError)
        where TRequest : class, IRequestOkv where TResponseData : ResponseDataBase, new()
    {
        if (m_isLeaving && service.Request.IsRequiredAuthToken)
        {
            onError?.Invoke(new ServerCallException("The player is on the way to another scene."));
            return null;
        }
        var type = typeof(TRequest);
        if (errorTaskCache.TryGetValue(type, out var parked))
        {
            OnError(parked, parked.Error!, onError);
            return null;
        }
        if (disallowedRequestTypesInDateChange.Contains(type) && LeaveIfDateChanged()) return null;
        if (service.Request.Timeout == 0) service.Request.Timeout = DefaultTimeout;

        var task = new RequestTask(service);
        service.SuccessAction = data => OnSuccess(task, () => onSuccess?.Invoke(data));
        service.ErrorAction = error => OnError(task, error, onError);
        reservedTasks.AddFirst(task);
        return task.WaitOn(this);
    }

    void StartTask(RequestTask task)
    {
        runningTasks.Add(task);
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, true);
        _ = task.Execute(client);
    }

    /// <summary>Ends a call and lowers its cover, unless another call uses the cover by now.</summary>
    bool StopTask(RequestTask task)
    {
        if (!runningTasks.Remove(task)) return false;

        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, false);
        return true;
    }

    void DropWaiting()
    {
        var dropped = reservedTasks.ToArray();
        reservedTasks.Clear();
        foreach (var task in dropped) task.Drop();
    }

    /// <summary>Ends a call that is running. One that is sent again goes on.</summary>
    void EndTask(RequestTask task)
    {
        if (!StopTask(task)) return;

        task.End();
        Log.Info("--- End Server Request Task.");
    }

    async Task OnSuccess(RequestTask task, Action succeed)
    {
        if (task.Service.NeedContinue)
        {
            task.Service.Request.RenewRequestId();
            SendAgain(task);
            return;
        }
        if (StatusCodeOf(task) != ApiCodes.Notice || await ShowNotice()) succeed();
        EndTask(task);
    }

    /// <summary>Sends the call again in the next frame, before all others in the queue.</summary>
    void SendAgain(RequestTask task)
    {
        if (StopTask(task)) reservedTasks.AddLast(task);
    }

    static int StatusCodeOf(RequestTask task) => (task.Service.Request.Response?.ApiStatus as ApiStatus)?.code ?? 0;

    static T DataOf<T>(IResponseOkv reply) where T : class => Needed((reply as SuccessReply<T>)?.data, "data");

    /// <summary>Returns a part of a reply that must not be missing: without it the call counts as failed.</summary>
    static T Needed<T>(T? part, [CallerArgumentExpression(nameof(part))] string name = "") where T : class =>
        part ?? throw new ServerCallException($"The reply is a success without its {name}.");
}
