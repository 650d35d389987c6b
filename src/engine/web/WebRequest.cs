using System.Net;
using System.Net.Sockets;
using kvo.engine.system;

namespace kvo.engine.web;

/// <summary>
/// One exchange over HTTP. Only what was given to it is sent: no headers of its own, no cookies, and no second try. A
/// redirect is returned as a reply, so that headers never reach another host.
/// </summary>
public sealed class WebRequest(string method, string address)
{
    static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        AutomaticDecompression = DecompressionMethods.None,
        ActivityHeadersPropagator = null,
        Proxy = new OutsideProxy(),
        PooledConnectionLifetime = TimeSpan.Zero,
        ConnectCallback = Connect,
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    const int MostReserved = 1 << 25;

    static readonly HttpRequestOptionsKey<bool> HasConnected = new("connected");

    readonly List<KeyValuePair<string, string>> m_headers = [];

    /// <summary>
    /// Simulated time stands still until the reply is there. A test that wants a time limit to pass switches this off.
    /// It is on again for the next game, even if that test has failed.
    /// </summary>
    public static bool HoldsTime
    {
        get;
        set
        {
            field = value;
            if (!value) GameHost.AtEnd(static () => HoldsTime = true);
        }
    } = true;

    public byte[]? Body { get; init; }

    /// <summary>The time limit for the whole exchange; 0 is none.</summary>
    public int TimeLimitSeconds { get; init; }

    /// <summary>The longest time without any data, so that a large file can take its time.</summary>
    public TimeSpan SilenceLimit { get; init; } = Timeout.InfiniteTimeSpan;

    public static WebRequest Get(string address) => new("GET", address);

    /// <summary>
    /// Sets a header. They are sent in the order in which they were set, with those that describe the body at the end.
    /// </summary>
    public WebRequest Header(string name, string value)
    {
        m_headers.Add(new(name, value));
        return this;
    }

    /// <summary>
    /// Sends the request. The reply arrives on the game thread and also describes failures; only a cancelled request
    /// ends the task without a reply.
    /// </summary>
    public Task<WebReply> Send(CancellationToken cancellation = default) =>
        HoldsTime || GameHost.Current is not { } host
            ? Background.Await(() => Exchange(TimeLimit, SilenceLimit, cancellation))
            : SendInGameTime(host, cancellation);

    /// <summary>
    /// Sends the request for code that isn't on the game thread, or that blocks it. The reply arrives on any thread.
    /// </summary>
    public Task<WebReply> SendFromAnywhere(CancellationToken cancellation = default) =>
        Task.Run(() => Exchange(TimeLimit, SilenceLimit, cancellation), cancellation);

    TimeSpan TimeLimit => TimeLimitSeconds > 0 ? TimeSpan.FromSeconds(TimeLimitSeconds) : Timeout.InfiniteTimeSpan;

    static WebReply TimeLimitPassed => new() { Failure = WebFailure.TimeLimit, Error = "The reply took too long." };

    async Task<WebReply> SendInGameTime(GameHost host, CancellationToken cancellation)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        try
        {
            var exchange = Background.Await(
                () => Exchange(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan, end.Token), holdsTime: false);
            return await exchange.WaitAsync(TimeLimitSeconds > 0 ? TimeLimit : SilenceLimit, host.Times);
        }
        catch (TimeoutException) { return TimeLimitPassed; }
        finally { end.Cancel(); }
    }

    async Task<WebReply> Exchange(TimeSpan longest, TimeSpan longestSilence, CancellationToken cancellation)
    {
        using var limit = new CancellationTokenSource(longest);
        using var silence = new CancellationTokenSource(longestSilence);
        using var end = CancellationTokenSource.CreateLinkedTokenSource(limit.Token, silence.Token, cancellation);
        HttpResponseMessage? response = null;
        try
        {
            using var message = Message();
            response = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, end.Token)
                .ConfigureAwait(false);
            byte[] body = await ReadBody(response.Content, () => silence.CancelAfter(longestSilence), end.Token)
                .ConfigureAwait(false);
            bool isRefused = response.StatusCode >= HttpStatusCode.BadRequest;
            return Reply(response, isRefused ? WebFailure.Status : WebFailure.None,
                isRefused ? $"HTTP {(int)response.StatusCode} {response.ReasonPhrase}" : "", body);
        }
        catch (OperationCanceledException) when (!cancellation.IsCancellationRequested) { return TimeLimitPassed; }
        catch (Exception error)
            when (error is HttpRequestException or IOException or NotSupportedException or InvalidOperationException
                or FormatException)
        {
            return response != null
                ? Reply(response, WebFailure.Body, error.Message, [])
                : new WebReply { Failure = WebFailure.Connection, Error = error.Message };
        }
        finally { response?.Dispose(); }
    }

    static async Task<byte[]> ReadBody(HttpContent content, Action arrived, CancellationToken cancellation)
    {
        using var stream = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
        // Nearly all replies announce their size, so they are read without a copy. A size beyond the limit isn't
        // believed.
        if (content.Headers.ContentLength is { } size and <= MostReserved)
        {
            byte[] whole = new byte[size];
            for (int length = 0; length < whole.Length; arrived())
            {
                int read = await stream.ReadAsync(whole.AsMemory(length), cancellation).ConfigureAwait(false);
                // Replies to some requests only tell how long their body would be.
                if (read == 0) return whole[..length];

                length += read;
            }
            return whole;
        }
        var body = new MemoryStream();
        byte[] part = new byte[65536];
        while (await stream.ReadAsync(part, cancellation).ConfigureAwait(false) is > 0 and var count)
        {
            body.Write(part, 0, count);
            arrived();
        }
        return body.ToArray();
    }

    /// <summary>
    /// The client below would send a request again if the server closed the connection without a reply. Each request
    /// has its own connection, so a second one is refused here.
    /// </summary>
    static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancellation)
    {
        var options = context.InitialRequestMessage.Options;
        if (options.TryGetValue(HasConnected, out _))
            throw new IOException("The server closed the connection without a reply.");
        options.Set(HasConnected, true);

        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(context.DnsEndPoint, cancellation).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    HttpRequestMessage Message()
    {
        var message = new HttpRequestMessage(new HttpMethod(method), address);
        if (Body != null) message.Content = new ByteArrayContent(Body);
        foreach (var (name, value) in m_headers)
        {
            bool hasLineBreak = value.AsSpan().ContainsAny('\r', '\n', '\0');
            if (!hasLineBreak && message.Headers.TryAddWithoutValidation(name, value)) continue;

            message.Content ??= new ByteArrayContent([]);
            if (hasLineBreak || !message.Content.Headers.TryAddWithoutValidation(name, value))
                throw new FormatException($"\"{name}\" can't be sent as a header.");
        }
        return message;
    }

    static WebReply Reply(HttpResponseMessage response, WebFailure failure, string error, byte[] body) => new()
    {
        Failure = failure,
        Status = (int)response.StatusCode,
        Headers = [.. response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated)
            .SelectMany(header => header.Value,
                (header, value) => new KeyValuePair<string, string>(header.Key, value))],
        Body = body,
        Error = error,
    };
}
