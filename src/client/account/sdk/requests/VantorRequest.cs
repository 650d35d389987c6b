using System.Collections;
using System.Text;

namespace Vantor.Sdk.Api;

/// <summary>Converts the values of a request to texts.</summary>
public static class VantorRequest
{
    /// <summary>The entries of a list are joined with commas.</summary>
    public static string? ToString(object? value) => value switch
    {
        null => null,
        string text => text,
        IEnumerable<string?> texts => JoinValues(texts),
        IEnumerable values => JoinValues(values),
        _ => value.ToString(),
    };

    static string JoinValues(IEnumerable<string?> texts) => string.Join(',', texts);
    static string JoinValues(IEnumerable values) => JoinValues(values.Cast<object?>().Select(ToString));
}

/// <summary>
/// A request as an object: fill it, then send it as often as you like. Any status counts as a reply; only a missing or
/// unreadable reply is an error. To write one, build its address in <see cref="BuildEndpoint"/> and its result in <see
/// cref="GetVantorResponse"/>.
/// </summary>
public abstract class VantorRequest<T>(VantorApi api)
{
    /// <summary>The time limit for one exchange, in milliseconds.</summary>
    public int Timeout { get; set; } = VantorApi.DefaultTimeout;

    public string ContentType => "application/json";
    public int AuthLegged => Api.AuthLegged;
    public virtual VantorApi Api => api;

    public string Method
    {
        get;
        set
        {
            ArgumentException.ThrowIfNullOrEmpty(value);
            field = value.ToUpperInvariant();
        }
    } = "GET";

    public OrderedDictionary<string, object?> Parameters { get; } = [];

    /// <summary>Sends the request and blocks until the reply has arrived.</summary>
    public T Execute() => Send().FirstAsync().GetAwaiter().GetResult();

    /// <summary>Sends the request and returns at once. The callbacks come on the game's thread.</summary>
    public void ExecuteAsync(Action<T> success, Action<Exception>? error = null, Action? complete = null)
    {
        ArgumentNullException.ThrowIfNull(success);
        Observable.Defer(Send).OnGameThread().Subscribe(success, failure => error?.Invoke(failure), end =>
        {
            if (end.IsFailure) error?.Invoke(end.Exception);
            complete?.Invoke();
        });
    }

    protected virtual UriBuilder GetBaseUri() => RestApi.SocialApiAddress();
    protected abstract void BuildEndpoint(UriBuilder uri);
    protected abstract T GetVantorResponse(RawResult raw);

    protected virtual string? GetJson() => Parameters.Count == 0 ? null : JsonMapperSettings.Mapper.Write(Parameters);

    protected V? GetParameter<V>(string key, V? missing = default) =>
        Parameters.TryGetValue(key, out object? value) && value != null ? (V)value : missing;

    /// <summary>One exchange with its time limit.</summary>
    protected virtual Observable<T> Send()
    {
        var address = GetBaseUri();
        BuildEndpoint(address);
        bool hasBody = Method is "POST" or "PUT";
        byte[]? body = hasBody
            ? Encoding.UTF8.GetBytes(GetJson() ?? throw new ArgumentException($"A {Method} needs something to send."))
            : null;
        return CoreApi.RawRequestAsObservable(Method, address.Uri.AbsoluteUri,
                hasBody ? null : [.. Parameters.Select(static pair =>
                    KeyValuePair.Create(pair.Key, VantorRequest.ToString(pair.Value)))],
                hasBody ? [new("Content-Type", ContentType)] : null, body,
                AuthLegged == 3 ? OAuthKind.ThreeLegged : OAuthKind.TwoLegged,
                RestApi.SignedWith(SdkPlugin.settings, SdkPlugin.loginInfo),
                Api.AdditionalParameters.TryGetValue("requestor_id", out string? id) ? [new("requestor_id", id)] : null)
            .TimeLimit(TimeSpan.FromMilliseconds(Timeout))
            .Catch<RawResult, HttpException>(static error =>
            {
                if (error.result.statusCode == 405) SdkPlugin.OpenUpgradeDialogForGuest();
                return Observable.Return(error.result);
            })
            .Select(GetVantorResponse).OnErrorResumeAsFailure();
    }
}
