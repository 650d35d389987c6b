/*
 * Checks what the player is told when the game can't start. One test occupies the data folder
 * before a LocalGame begins, then reads the failure screen through a driver and closes it with
 * Enter. The others call the parts behind such a message directly: the choice of the data folder,
 * and the words that StartFailure.Explain finds for an exception.
 */
using kvo.app;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.system;
using kvo.engine.text;
using kvo.server.store;
using kvo.window;
using Microsoft.Data.Sqlite;

namespace kvo.journeys;

public sealed class StartFailureTests : Journey
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_second_start_says_that_the_game_is_already_open(bool isOwnServer)
    {
        // What blocks the second start depends on the server. With the game's own one it is the
        // open player database, with a server elsewhere it is the file "in-use", held without
        // sharing.
        string players = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "server")).FullName, "players.db");
        using IDisposable first = isOwnServer ? new GameStore(players)
            : new FileStream(Path.Combine(Folder, "in-use"), FileMode.Create, FileAccess.Write, FileShare.None);
        using var game = new LocalGame(
            new HostOptions { DataFolder = Folder }, isOwnServer ? null : new Uri("http://127.0.0.1:9/"));
        using var studio = new Studio(game.Host);
        var driver = new Driver(game.Host) { Photographer = studio.TakePicture };
        FirstStart.Wait(game, game.Begin);
        while (!game.IsReady) Thread.Sleep(10);
        driver.Wait(1f);
        driver.TakePicture(SourceFolder.Picture("start-failure"));
        Assert.Contains("もう開いています", driver.WaitFor("What").Get<TextLabel>()!.Text);
        // The screen has to name the very thing that is occupied: the database file or the data
        // folder.
        Assert.Contains(isOwnServer ? players : Folder, driver.WaitFor("Where").Get<TextLabel>()!.Text);
        driver.Press(Key.Enter);
        Assert.True(game.Host.IsQuitting);
        // A start that failed is the result of the whole program, here that of all tests.
        Environment.ExitCode = 0;
    }

    [Fact]
    public void Without_a_home_folder_the_error_still_names_a_folder()
    {
        var names = (string[])["KVO_DATA", "XDG_DATA_HOME"];
        // Kept in the order of the names, so that the finally block can restore each by its index.
        // Null means that the variable wasn't set, and setting null removes it again.
        string?[] before = [.. names.Select(Environment.GetEnvironmentVariable)];
        Environment.SetEnvironmentVariable("KVO_DATA", null);
        // No folder can be created below /proc, so this location is unusable even for an
        // administrator.
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", "/proc/none");
        try { Assert.EndsWith(Application.ProductName, Application.DataFolder); }
        finally { foreach (var (i, name) in names.Index()) Environment.SetEnvironmentVariable(name, before[i]); }
    }

    /// <summary>
    /// Pairs an exception with words that must occur in its explanation. The wrapped
    /// SqliteException requires that Explain looks inside an AggregateException. In the row with 10
    /// and 778 the second number is SQLite's extended code, whose low byte is the first: 778 = 3 ×
    /// 256 + 10. The last row is the answer to an exception of no special kind.
    /// </summary>
    public static TheoryData<Exception, string> Troubles => new()
    {
        { new UnauthorizedAccessException(), "書きこめません" },
        { new AggregateException(new SqliteException("read-only", 8)), "書きこめません" },
        { new SqliteException("full", 13), "ディスクがいっぱい" },
        { new SqliteException("quota", 10, 778), "ディスクがいっぱい" },
        { new IOException("quota", 122), "ディスクがいっぱい" },
        { new NewerStoreException("version 3"), "新しい版" },
        { new InvalidOperationException(), "思いがけない" },
    };

    /// <summary>
    /// The rows are created when the test runs, not at discovery, because exceptions can't be
    /// serialized as test data.
    /// </summary>
    [Theory, MemberData(nameof(Troubles), DisableDiscoveryEnumeration = true)]
    public void Each_problem_at_the_start_is_explained_to_the_player(Exception trouble, string words) =>
        Assert.Contains(words, StartFailure.Explain(trouble).What);
}
