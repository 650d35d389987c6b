/*
 * Asks a local platform through the SDK's observable requests, then checks both the replies and
 * what the platform stored. A test that needs a player first calls Start, which provides the
 * member's settings and initializes the SDK. Ask then runs the game until the observable gives its
 * first value, and throws the error if it fails. Assigning SdkPlugin.loginInfo changes the player
 * without another Start. The tests of queries, replies, repeats and invalid arguments need no
 * player, so they don't call Start.
 */
using kvo.engine.web;
using R3;
using Vantor.Sdk;

namespace kvo.client.tests.account.sdk;

/// <summary>The game's requests to the platform about people. The platform checks every signature.</summary>
public sealed class PeopleTests : PlatformTest
{
    [Fact]
    public void The_platform_finds_the_player_and_the_players_friends()
    {
        // Only the nickname is requested, so the id in the reply stays null.
        Start(Platform.Members[0]);
        var me = Ask(RestApiHelper.Request.GetMyProfile(new() { fields = [Person.Fields.Nickname] }));
        Assert.Equal((200, "ともしび", null),
            (me.statusCode, me.GetFirstEntry()!.nickname, me.GetFirstEntry()!.id));

        // The reply holds one page: totalResults counts both friends, while the list contains just
        // the one that was asked for.
        var friends = Ask(RestApiHelper.Request.GetMyFriends(new() { count = 1, startIndex = 1 }));
        Assert.Equal(
            (2, "1003", true), (friends.totalResults, friends.GetEntry()!.Single().id, friends.entry![0].hasApp));
        Assert.Equal("1001", Ask(RestApiHelper.Batch.GetFriend("1002", "1001", null)).GetFirstEntry()!.id);
    }

    [Fact]
    public void Members_can_write_messages_and_guests_are_asked_to_become_members()
    {
        var message = new Message { title = "やあ", body = "灯をともそう", recipients = ["1002"] };
        Start(Platform.Members[0]);
        Ask(RestApiHelper.Request.PostMessage(message));
        Assert.Equal(["灯をともそう"], Platform.Members[1].Inbox);

        // The same message is sent again as a guest, so only the login can be the reason for the
        // different result.
        SdkPlugin.loginInfo = LoginOf(Platform.Members[2]);
        var error = Assert.Throws<MethodNotAllowedException>(() => Ask(RestApiHelper.Request.PostMessage(message)));
        Assert.Equal(405, ((HttpException)error.InnerException!).result.statusCode);
        // The page may open after the exception was thrown, so some frames run before Opened is
        // read.
        Frames(2);
        Assert.Equal(["Upgrade"], Opened);
        // The inbox still has just the member's message, so the guest's was not delivered.
        Assert.Single(Platform.Members[1].Inbox);
    }

    [Fact]
    public void A_wrong_key_is_refused_and_nothing_is_sent_without_encryption()
    {
        Start(Platform.Members[0]);
        // The consumer key is the right one and only the secret is wrong, so the refusal must come
        // from the signature. A two-legged request needs no access token, which is why an empty
        // one is enough.
        var ask = (string address) => Ask(CoreApi.RawRequestAsObservable("GET", address, null, null, null,
            OAuthKind.TwoLegged, new OAuthParams(Platform.ConsumerKey, "wrong", new AccessToken()), null));

        // The address is built from the SDK's own path, so that the request reaches the local
        // platform and its 401 is a real reply.
        var info = SdkPlugin.socialApiPath;
        Assert.Equal(401, Assert.Throws<HttpException>(() =>
            ask($"{info.scheme}://{info.host}{info.endpoint}/people/1001/@self")).result.statusCode);
        Assert.Equal("platform.example must be asked by https.",
            Assert.Throws<ArgumentException>(() => ask("http://platform.example/")).Message);
    }

    [Fact]
    public void Invalid_requests_are_refused_before_anything_is_sent()
    {
        // Ask isn't used, because the check throws while the observable is being made. A caller
        // gets the exception without subscribing.
        Assert.Equal("oauthKind must be ThreeLegged", Assert.Throws<ArgumentException>(() =>
            RestApi.PostActivityAsObservable(
                "@me", "@self", "@app", null, new Activity(), OAuthKind.TwoLegged)).Message);
        Assert.Equal("textIds.Count must be > 0", Assert.Throws<ArgumentException>(() =>
            RestApiHelper.Request.GetInspection([])).Message);
    }

    /// <summary>
    /// Numbers and texts are accepted for both ids and totals, a single object becomes a list of
    /// one, and unknown members are skipped. Without an entry the total is dropped too: the 5 in
    /// the third case is read as null.
    /// </summary>
    [Theory]
    [InlineData("""{"entry":[{"id":1},{"id":"2"}],"totalResults":"2"}""", new[] { "1", "2" }, 2)]
    [InlineData("""{"entry":{"id":"1","unknown":[]},"totalResults":1}""", new[] { "1" }, 1)]
    [InlineData("""{"entry":null,"totalResults":5}""", null, null)]
    [InlineData("", null, null)]
    public void A_reply_can_contain_a_list_a_single_entry_or_nothing(string body, string[]? ids, int? total)
    {
        var result = RestApiResult<Person>.Read(new RawResult(202, System.Text.Encoding.UTF8.GetBytes(body)));
        Assert.Equal(ids, result.entry?.Select(static person => person.id));
        Assert.Equal((202, total), (result.statusCode, result.totalResults));
    }

    // An error status is a reply, so it isn't repeated; nor is a request that may have arrived and would count twice.
    [Theory]
    [InlineData(WebFailure.Connection, false, 3)]
    [InlineData(WebFailure.TimeLimit, false, 3)]
    [InlineData(WebFailure.Status, false, 1)]
    [InlineData(WebFailure.Connection, true, 1)]
    [InlineData(WebFailure.TimeLimit, true, 1)]
    public void Requests_without_a_reply_are_repeated(WebFailure failure, bool countsTwice, int times)
    {
        int sent = 0;
        Exception error = failure switch
        {
            WebFailure.Status => new HttpException(new WebReply { Status = 500 }),
            WebFailure.TimeLimit => new TimeoutException(),
            _ => new System.Net.WebException("no reply"),
        };
        // Defer runs its function for each subscription, so sent counts the attempts. The first
        // one is included: 3 means one request and two repeats.
        var question = Observable.Defer(() =>
        {
            sent++;
            return Observable.Throw<int>(error);
        });
        // The last error must reach the caller as the same object, not wrapped in another.
        Assert.Same(error, Record.Exception(() => Ask(question.Patient(countsTwice))));
        Assert.Equal(times, sent);
    }

    [Fact]
    public void A_query_contains_the_parameters_that_were_set_in_their_order()
    {
        // One hasApp becomes three filter parameters, and false still counts as set. The fields
        // are joined by a comma before they are escaped, so the comma itself turns into %2C.
        var people = new PeopleQueryParameterBuilder { hasApp = false, count = 10, fields = ["id", "@x y"] };
        Assert.Equal("filterBy=hasApp&filterOp=equals&filterValue=false&count=10&fields=id%2C%40x%20y",
            QueryParameterBuilder.ToQueryString(people.Build()));
        (people.count, people.hasApp) = (null, null);
        // Null removes a parameter again, and with hasApp all three of its filter parameters. The
        // builder can be changed and built once more.
        Assert.Equal("fields=id%2C%40x%20y", QueryParameterBuilder.ToQueryString(people.Build()));
    }
}
