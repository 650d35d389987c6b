/*
 * Checks for each paged list that reading it two items at a time gives the same items in the same
 * order as one large page. The test first gives the player enough entries of several kinds, then
 * passes Check one function that builds the start request from a page size and one that builds the
 * next request from a token. Tokens the server could not have issued must be refused.
 */
using kvo.api;
using kvo.server.players;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests.rules;

public sealed class PageTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Lists_in_small_pages_have_the_same_content_as_in_a_large_one()
    {
        m_game.Arrange(call =>
        {
            // Five entries of each kind, more than the three that Check demands and enough for
            // three pages of two.
            for (int i = 0; i < 5; i++)
            {
                call.Purse.Add($"item.equip_shard.test{i}", 1);
                call.Player.Limits.Put(new LimitCounter($"shop.{i}", 1, call.Now));
                call.Player.Limits.Put(new LimitCounter($"gacha.{i}", 1, call.Now));
                call.Player.Periods.Put(new PeriodInfo($"sales.{i}", new Period(call.Now, call.Now + 1), call.Now));
                call.Delivery.Post(Resources.Gold, 1, $"{i}");
                call.Neighbours.Follow(call.Player.Code,
                    call.Neighbours.Strangers(call.Player.Code, 1, 1)[0].profile!.player_code!, call.Now);
            }
        });
        Check(size => new KvoGetInboxListSeqStartRequest("main", size, 1),
            token => new KvoGetInboxListSeqContinueRequest(token));
        // Opening the presents fills the history for the next check, but takes them from the
        // inbox, so the inbox has to be checked before.
        m_game.Ask<OpenInboxMultiMessageResponse200Data>(
            new KvoOpenInboxMultiMessageRequest("main", [.. m_game.Player.Presents.Select(present => present.No)]));
        Check(size => new KvoGetInboxArchiveListSeqStartRequest("history", 0, size, 1),
            token => new KvoGetInboxArchiveListSeqContinueRequest(token));

        Check(size => new KvoGetItemListRequest(size), token => new KvoGetItemListContinueRequest(token));
        Check(size => new KvoGetLimitCounterListSeqStartRequest(["shop"], size),
            token => new KvoGetLimitCounterListSeqContinueRequest(token));
        Check(size => new KvoGetPeriodInfoListSeqStartRequest(["sales"], size),
            token => new KvoGetPeriodInfoListSeqContinueRequest(token));
        Check(size => new KvoGetQuestRecordListSeqStartRequest([], size),
            token => new KvoGetQuestRecordListSeqContinueRequest(token));
        Check(size => new KvoGetSocialFollowListRequest(size),
            token => new KvoGetSocialFollowListContinueRequest(token));
        Check(size => new KvoGetSocialFollowerListRequest(size),
            token => new KvoGetSocialFollowerListContinueRequest(token));
        Check(size => new KvoGetStoryListRequest(1, size), token => new KvoGetStoryListContinueRequest(token));
    }

    /// <summary>
    /// The cases are an empty text, a missing second number, a negative first one, a far too large
    /// second one, and letters in three parts.
    /// </summary>
    [Theory, InlineData(""), InlineData("2"), InlineData("-2|2"), InlineData("2|1000000"), InlineData("a|b|c")]
    public void Invalid_page_tokens_are_refused(string token) =>
        Assert.Equal("invalid", m_game.Refusal(new KvoGetItemListContinueRequest(token)));

    public void Dispose() => m_game.Dispose();

    void Check(Func<int, RequestBasic> start, Func<string, RequestBasic> next)
    {
        string[] all = Texts(m_game.Data(start(100)).items);
        // With at least three items a page size of 2 needs a second request. With more than 100
        // the first answer would no longer hold the whole list.
        Assert.InRange(all.Length, 3, 100);

        var page = m_game.Data(start(2));
        var read = new List<string>(Texts(page.items));
        for (string token = page.sequence_token; token != ""; token = page.sequence_token)
        {
            page = m_game.Data(next(token));
            // A token promises more items: a list of four must end with an empty token after its
            // second page.
            Assert.NotEmpty(page.items);
            read.AddRange(Texts(page.items));
        }
        Assert.Equal(all, read);
    }

    /// <summary>
    /// Items are compared by their serialized text, so their types need no equality of their own.
    /// The cast to dynamic makes Serialize see the type of each item at run time.
    /// </summary>
    static string[] Texts(Array items) =>
        [.. items.Cast<object>()
            .Select(item => System.Text.Encoding.UTF8.GetString(KvoSerializer.Serialize((dynamic)item)))];
}
