/*
 * Hosts a small web server that records each request and answers it with the next reply from a
 * queue. A test queues replies with Reply, lets the client send, and then reads Requests.
 */
using System.Net;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;

namespace kvo.client.tests.net;

/// <summary>Sends prepared replies in order, for those that the game's own server never sends.</summary>
public sealed class TestServer : IDisposable
{
    readonly WebApplication m_app;
    readonly Queue<(int Status, string Body, string Headers)> m_replies = new();

    public TestServer()
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        // Port 0 lets the system choose a free port, so the address can only be read after the
        // start has finished.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        m_app = builder.Build();
        m_app.Run(Answer);
        m_app.StartAsync().Wait();
        Address =
            m_app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();
    }

    public string Address { get; }

    public List<(string Path, IHeaderDictionary Headers, byte[] Body)> Requests { get; } = [];

    /// <param name="headers">"name: value", one a line.</param>
    public void Reply(string body, int status = 200, string headers = "") => m_replies.Enqueue((status, body, headers));

    public void Dispose() => ((IDisposable)m_app).Dispose();

    async Task Answer(HttpContext http)
    {
        using var body = new MemoryStream();
        await http.Request.Body.CopyToAsync(body);
        // Path, headers and body are copied because the context is only valid during the request.
        // The entry is added before the reply is taken, so a request without a prepared reply is
        // recorded too, although Dequeue then throws.
        Requests.Add((http.Request.Path, new HeaderDictionary(http.Request.Headers.ToDictionary()), body.ToArray()));
        var (status, text, headers) = m_replies.Dequeue();
        http.Response.StatusCode = status;
        // Headers have to be set before the body is written, as writing starts the response.
        foreach (var line in headers.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            http.Response.Headers[line.Split(": ")[0]] = line.Split(": ")[1];
        await http.Response.Body.WriteAsync(Encoding.UTF8.GetBytes(text));
    }
}
