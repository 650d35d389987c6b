/*
 * Sends web requests to a RawServer on this machine and compares the exact text that arrives
 * there, and what the reply says afterwards. Send gives a task, which the tests pass to Wait; it
 * runs host frames until the task is complete. The default proxy and WebRequest.HoldsTime are
 * shared by the whole process, so the tests that change them put them back in a finally block.
 */
using System.Net;
using System.Text;
using kvo.engine.web;
using WebRequest = kvo.engine.web.WebRequest;

namespace kvo.engine.tests.web;

public sealed class WebRequestTests : GameTest
{
    WebReply Wait(Task<WebReply> reply)
    {
        for (int i = 0; i < 600 && !reply.IsCompleted; i++) Host.Frame();
        Assert.True(reply.IsCompleted, "no reply in 600 frames");
        // GetResult throws the task's own exception, where Result would wrap it in an
        // AggregateException. The cancellation test relies on that.
        return reply.GetAwaiter().GetResult();
    }

    [Fact]
    public void A_request_sends_exactly_the_headers_and_the_body_that_were_set()
    {
        using var server = new RawServer(RawServer.Ok("ok"));
        Wait(new WebRequest("PUT", server.Address + "/a/b?c=%2F") { Body = Encoding.UTF8.GetBytes("body") }
            .Header("x-zz", "2").Header("x-aa", "Some; odd=value")
            .Header("content-type", "text/plain; charset=UTF-8").Send());
        // A bare request follows, to show that no header of the first one is carried over.
        Wait(WebRequest.Get(server.Address + "/").Send());

        string host = server.Address[7..];
        // The headers keep the order in which they were set, x-zz before x-aa, and %2F stays
        // encoded. Content-Length 4 is the length of "body".
        Assert.Equal(
        [
            $"PUT /a/b?c=%2F HTTP/1.1\r\nHost: {host}\r\nx-zz: 2\r\nx-aa: Some; odd=value\r\n"
                + "Content-Type: text/plain; charset=UTF-8\r\nContent-Length: 4\r\n\r\nbody",
            $"GET / HTTP/1.1\r\nHost: {host}\r\n\r\n",
        ], server.Requests);
    }

    /// <summary>
    /// A 302 counts as success and isn't followed, so the server sees a single request. A body of 2
    /// bytes where 9 were announced is a Body failure that keeps status and headers but gives no
    /// text. Without any answer the status is 0.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nX-A: 1\r\nContent-Length: 2\r\n\r\nhi", WebFailure.None, 200, "1", "hi")]
    [InlineData("HTTP/1.1 503 Away\r\nX-A: 1\r\nContent-Length: 2\r\n\r\nhi", WebFailure.Status, 503, "1", "hi")]
    [InlineData("HTTP/1.1 302 Found\r\nX-A: 1\r\nLocation: /other\r\nContent-Length: 0\r\n\r\n", WebFailure.None,
        302, "1", "")]
    [InlineData("HTTP/1.1 200 OK\r\nX-A: 1\r\nContent-Length: 9\r\n\r\nhi", WebFailure.Body, 200, "1", "")]
    [InlineData("", WebFailure.Connection, 0, null, "")]
    public void A_reply_tells_success_and_each_kind_of_failure_apart(string answer, WebFailure failure, int status,
        string? header, string body)
    {
        using var server = new RawServer(answer);
        var reply = Wait(WebRequest.Get(server.Address).Header("token", "secret").Send());
        Assert.Equal((failure, status, header, body), (reply.Failure, reply.Status, reply.Header("x-a"), reply.Text));
        Assert.Equal(failure == WebFailure.None, reply.Error == "");
        Assert.Single(server.Requests);
    }

    [Theory, InlineData("http://127.0.0.1:1/"), InlineData("file:///etc/hostname"), InlineData("nowhere"),
        InlineData("")]
    public void An_address_without_a_server_gives_a_connection_failure(string address) =>
        Assert.Equal(WebFailure.Connection, Wait(WebRequest.Get(address).Send()).Failure);

    [Fact]
    public void A_header_with_a_line_break_is_refused()
    {
        using var server = new RawServer(RawServer.Ok(""));
        Assert.Equal(WebFailure.Connection,
            Wait(WebRequest.Get(server.Address).Header("x-a", "1\r\nx-b: 2").Send()).Failure);
        // The line break would have begun a second header, x-b, so the request must fail before
        // anything reaches the server.
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void Requests_to_the_own_machine_use_no_proxy()
    {
        var before = HttpClient.DefaultProxy;
        using var server = new RawServer(RawServer.Ok("here"));
        // Nothing answers at this proxy, so the text "here" can only arrive if the request goes
        // around it.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:1");
        try { Assert.Equal("here", Wait(WebRequest.Get(server.Address).Send()).Text); }
        finally { HttpClient.DefaultProxy = before; }
    }

    [Fact]
    public void Ten_requests_run_at_once()
    {
        var all = new TaskCompletionSource();
        int waiting = 0;
        using var server = new RawServer(async request =>
        {
            // No answer leaves before the tenth request has come in. If only six ran at once, the
            // count would stop at 6 and Wait would give up. Each answer repeats its path, which
            // shows that replies aren't mixed up.
            if (Interlocked.Increment(ref waiting) == 10) all.SetResult();
            await all.Task;
            return RawServer.Ok(request.Split(' ')[1]);
        });
        var replies = Enumerable.Range(0, 10).Select(i => WebRequest.Get($"{server.Address}/{i}").Send()).ToArray();
        Assert.Equal(Enumerable.Range(0, 10).Select(i => $"/{i}"), replies.Select(reply => Wait(reply).Text));
    }

    [Fact]
    public void The_time_limit_of_a_request_can_use_simulated_time()
    {
        // This task never completes, so the server stays silent and only the time limit can end
        // the request.
        using var server = new RawServer(_ => new TaskCompletionSource<string>().Task);
        WebRequest.HoldsTime = false;
        try
        {
            double start = Clock.RealNow;
            var reply = Wait(new WebRequest("GET", server.Address) { TimeLimitSeconds = 5 }.Send());
            Assert.Equal((WebFailure.TimeLimit, 0), (reply.Failure, reply.Status));
            Assert.InRange(Clock.RealNow - start, 5, 20);
        }
        finally { WebRequest.HoldsTime = true; }
    }

    [Fact]
    public void A_silent_connection_ends_a_request_but_a_slow_one_does_not()
    {
        using var silent = new RawServer(_ => new TaskCompletionSource<string>().Task);
        Assert.Equal(WebFailure.TimeLimit,
            Wait(new WebRequest("GET", silent.Address)
            {
                SilenceLimit = TimeSpan.FromMilliseconds(300),
            }.Send()).Failure);

        // The whole reply takes longer than the limit, but each pause is much shorter, even on a busy machine.
        using var slow = new RawServer(RawServer.Ok("12345678")) { PauseBetweenBytes = TimeSpan.FromSeconds(0.4) };
        // Each pause of 0.4 seconds stays far below the 3 seconds, so the limit has to count from
        // the last sign of life and not from the start.
        Assert.Equal("12345678",
            Wait(new WebRequest("GET", slow.Address) { SilenceLimit = TimeSpan.FromSeconds(3) }.Send()).Text);
    }

    [Fact]
    public void A_cancelled_request_ends_without_a_reply()
    {
        using var cancellation = new CancellationTokenSource();
        using var server = new RawServer(_ =>
        {
            // Cancelling from within the handler makes sure that the request has already reached
            // the server and is waiting for its answer.
            cancellation.Cancel();
            return new TaskCompletionSource<string>().Task;
        });
        var reply = WebRequest.Get(server.Address).Send(cancellation.Token);
        Assert.ThrowsAny<OperationCanceledException>(() => Wait(reply));
    }
}
