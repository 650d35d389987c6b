/*
 * Checks when a download is answered from the folder on disk and when the server is asked. The
 * servers give a different answer to each request, so the text tells whether a reply is new or
 * cached. Fetch creates a new cache object each time, so only what lies in the folder can carry
 * over.
 */
using kvo.engine.bundles;
using kvo.engine.tests.web;
using kvo.engine.web;

namespace kvo.engine.tests.bundles;

public sealed class DownloadCacheTests : GameTest
{
    const string Hash = "0123456789abcdef0123456789abcdef";
    /// <summary>
    /// A folder of its own for each test, so none finds files of another.
    /// </summary>
    readonly string m_folder = Path.Combine(Path.GetTempPath(), "kvo-downloads-" + Guid.NewGuid());

    public override void Dispose()
    {
        base.Dispose();
        if (Directory.Exists(m_folder)) Directory.Delete(m_folder, true);
    }

    /// <summary>
    /// Gives the text of the reply or, if it failed, the name of the failure, so tests can compare
    /// both as strings. The reply needs frames to make progress.
    /// </summary>
    string Fetch(string address, string hash)
    {
        // A new cache each time, as after a restart.
        var reply = new DownloadCache(m_folder).Fetch(address, hash);
        while (!reply.IsCompleted) Host.Frame();
        Host.Frame();
        return reply.Result.Failure == WebFailure.None ? reply.Result.Text : reply.Result.Failure.ToString();
    }

    [Fact]
    public void Each_version_of_a_file_is_downloaded_once_also_when_the_port_changes()
    {
        int count = 0;
        // Both servers share the counter.
        Task<string> Answer(string request) => Task.FromResult(RawServer.Ok($"{++count}"));
        using var first = new RawServer(Answer);
        using var second = new RawServer(Answer);

        Assert.Equal("1", Fetch(first.Address + "/a", Hash));
        // Another port and a hash in capitals still find the first file.
        Assert.Equal("1", Fetch(second.Address + "/a", Hash.ToUpperInvariant()));
        Assert.Equal("2", Fetch(first.Address + "/b", Hash));
        Assert.Equal("3", Fetch(first.Address + "/a", Hash.Replace('0', '1')));
        Assert.Equal("4", Fetch(first.Address + "/a", new string('0', 32)));
        // The same request moves the counter from 4 to 5, so a file with this hash is downloaded
        // each time.
        Assert.Equal("5", Fetch(first.Address + "/a", new string('0', 32)));

        new DownloadCache(m_folder).Clear();
        Assert.Equal("6", Fetch(first.Address + "/a", Hash));
    }

    [Fact]
    public void Incomplete_files_and_errors_are_not_cached()
    {
        var answers =
            new Queue<string>(["HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhalf",
            "HTTP/1.1 404 No\r\nContent-Length: 1\r\n\r\nx", RawServer.Ok("whole")]);
        using var server = new RawServer(_ => Task.FromResult(answers.Dequeue()));
        // Three answers for four calls: the last must come from the cache, as the queue is empty
        // by then.
        Assert.Equal(["Body", "Status", "whole", "whole"], Enumerable.Range(0, 4)
            .Select(_ => Fetch(server.Address + "/a", Hash)));
    }
}
