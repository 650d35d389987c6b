/*
 * Runs a small HTTP server on the local machine that records raw requests and answers with text
 * chosen by the test. The constructor starts listening, Accept hands each connection to Serve, and
 * Serve reads until IsWhole agrees, queues the request, and sends the reply. Text is converted as
 * Latin-1, where one char is one byte, so string lengths can serve as byte counts.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace kvo.engine.tests.web;

/// <summary>Writes down everything that arrives, byte for byte, and sends a prepared reply.</summary>
sealed class RawServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Address reads back.
    /// </summary>
    readonly TcpListener m_listener = new(IPAddress.Loopback, 0);
    readonly Func<string, Task<string>> m_answer;

    public RawServer(Func<string, Task<string>> answer)
    {
        m_answer = answer;
        m_listener.Start();
        // Not on the game thread, which waits for the replies.
        Task.Run(Accept);
    }

    public RawServer(string answer) : this(_ => Task.FromResult(answer)) { }

    /// <summary>The pause between the bytes of the body.</summary>
    public TimeSpan PauseBetweenBytes { get; init; }
    public ConcurrentQueue<string> Requests { get; } = [];
    public string Address => $"http://127.0.0.1:{((IPEndPoint)m_listener.LocalEndpoint).Port}";

    public void Dispose() => m_listener.Dispose();

    public static string Ok(string body) =>
        $"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}";

    /// <summary>
    /// Connections are not awaited, so a slow reply does not hold up the next one. Dispose ends the
    /// loop through the exceptions caught here.
    /// </summary>
    async Task Accept()
    {
        try
        {
            while (true) _ = Serve(await m_listener.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException) { }
    }

    async Task Serve(TcpClient client)
    {
        using var _ = client;
        var stream = client.GetStream();
        var buffer = new byte[65536];
        string request = "";
        while (!IsWhole(request))
        {
            int count = await stream.ReadAsync(buffer);
            if (count == 0) return;
            request += Encoding.Latin1.GetString(buffer, 0, count);
        }
        // Queued before the answer is awaited, so a test can inspect a request while holding back
        // its reply.
        Requests.Enqueue(request);
        byte[] answer = Encoding.Latin1.GetBytes(await m_answer(request));
        // With a pause, the headers go out at once and the body byte by byte. Without one, start
        // is the full length and the loop below does nothing.
        int start = PauseBetweenBytes > TimeSpan.Zero ? answer.AsSpan().IndexOf("\r\n\r\n"u8) + 4 : answer.Length;
        await stream.WriteAsync(answer.AsMemory(0, start));
        for (int i = start; i < answer.Length; i++)
        {
            await Task.Delay(PauseBetweenBytes);
            await stream.WriteAsync(answer.AsMemory(i, 1));
        }
    }

    static bool IsWhole(string request)
    {
        int end = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (end < 0) return false;

        // The prefix is 16 chars long, so the rest is the number. Without this header the body
        // counts as empty, and the blank line ends the request.
        string? length = request[..end].Split("\r\n")
            .FirstOrDefault(line => line.StartsWith("Content-Length: "))?[16..];
        return request.Length >= end + 4 + int.Parse(length ?? "0");
    }
}
