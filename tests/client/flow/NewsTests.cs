/*
 * Checks the order of news from a JSON file and the choice of announcements from a table. Update
 * puts a file on the test's asset host, lets the repository fetch it and returns the ids or the
 * error as one string, so a single theory covers both outcomes.
 */
using kvo.client.tests.ui;

namespace kvo.client.tests.flow;

public sealed class NewsTests : UiTest
{
    readonly AssetHost m_host = new();

    /// <summary>
    /// The host goes last, so it is still there while the base class cleans up.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        m_host.Dispose();
    }

    /// <summary>The ids of the news in order, or the error.</summary>
    string Update(string file)
    {
        m_host.Write("res/news/news.json", file);
        var news = new WebNewsDataRepository(ClientSettings.AssetHost + "res/news/news.json");
        string? result = null;
        news.UpdateAsync(updated => result = string.Join(' ', updated.GetNewsDataList()
            .Select(static entry => entry.Id)), error => result = error.Message);
        // Null means that neither callback has run yet; an empty list gives "", which also ends
        // the wait.
        Until(() => result != null);
        return result!;
    }

    /// <summary>
    /// News 5 is the oldest but comes first through prw1, then 3 through prw2. The rest go by time,
    /// latest first: 10:00+09:00 is 01:00Z, so 1 comes after 20 and 2, which share 02:00Z. One
    /// entry without a time fails the whole file.
    /// </summary>
    [Theory]
    [InlineData("""{"newsList": []}""", "")]
    [InlineData("""
        {"newsList": [
          {"id": "1", "postedAt": "2024-01-12T10:00:00+09:00"}, {"id": "2", "postedAt": "2024-01-12T02:00:00Z"},
          {"id": "3", "postedAt": "2024-01-12T02:00:00Z", "prw2": 1}, {"id": "20", "postedAt": "2024-01-12T02:00:00Z"},
          {"id": "5", "postedAt": "2020-01-01T00:00:00Z", "prw1": 1, "other": 0}]}
        """, "5 3 20 2 1")]
    [InlineData("""{"newsList": [{"id": "1", "postedAt": "2024-01-12T10:00:00Z"}, {"id": "7"}]}""",
        "news entry \"7\": postedAt is \"\"; expected a time such as 2024-01-31T05:00:00+09:00")]
    public void News_are_ordered_by_their_weights_and_times(string file, string expected) =>
        Assert.Equal(expected, Update(file));

    /// <summary>
    /// An empty list would give "", so any other text shows that the file wasn't taken for one
    /// without news.
    /// </summary>
    [Fact]
    public void An_invalid_news_file_is_an_error() => Assert.NotEqual("", Update("<html>"));

    /// <summary>
    /// Row 2 ended a second ago, while row 3 starts at this very second and already counts. Row 1
    /// has no dates and thus no limits. Row 5 has an unreadable date, so it is left out and
    /// reported.
    /// </summary>
    [Fact]
    public void Announcements_are_shown_in_their_order_during_their_period()
    {
        // The game's clock shows 12 January 2024, 12:00.
        StoreTables((MasterDataTables.FILE_NAME_ANNOUNCE_IMAGE_DATA, new cAnnounceImageDataTable
        {
            table =
            [
                new() { id = 1, sort_order = 3 },
                new() { id = 2, sort_order = 1, end_date = "2024/01/12 11:59:59" },
                new() { id = 3, sort_order = 2, start_date = "2024/01/12 12:00:00", end_date = "2024/01/12 13:00:00" },
                new() { id = 4, target_platform = 4 },
                new() { id = 5, start_date = "soon" },
            ],
        }));
        AnnounceImageDataBase.Instance.Init();
        Assert.Equal([3, 1], AnnounceImageDataBase.Instance.GetVisibleDatas().Select(static row => row.id));
        Assert.Contains(Complaints, static text => text.StartsWith("announcement 5: ", StringComparison.Ordinal));
    }
}
