/*
 * Writes and reads what the platform keeps about members: stored entries, texts, activities,
 * blocklists, pictures and logins. The same platform is asked through RestApi, RestApiHelper,
 * CoreApi and the request objects of Sdk, so a value written in one way can be checked in another.
 * Start chooses the player, and assigning SdkPlugin.loginInfo changes it within a test. Ask throws
 * for an error status, while Execute returns it in its reply.
 */
using Vantor.Sdk;
using Vantor.Sdk.Api;
using Sdk = Vantor.Sdk.Vantor;

namespace kvo.client.tests.account.sdk;

/// <summary>The data that the platform stores about its members.</summary>
public sealed class SocialTests : PlatformTest
{
    const OAuthKind Player = OAuthKind.ThreeLegged;

    [Fact]
    public void The_game_can_store_data_for_its_player_on_the_platform()
    {
        Start(Platform.Members[2]);
        var note = new AppDataEntry { key = "lamp", value = "1" };
        Assert.Equal("1",
            Ask(RestApi.PostAppDataAsObservable("@me", "@self", "@app", null, note, Player)).GetFirstEntry()!.value);
        // The key stays the same, so the new value must replace the old one instead of adding a
        // second entry.
        note.value = "灯";
        Ask(RestApi.PutAppDataAsObservable("@me", "@self", "@app", null, note, Player));
        Assert.Equal(["lamp=灯"], Read());
        Ask(RestApi.DeleteAppDataAsObservable("@me", "@self", "@app", null, Player));
        // Without data the entry is an empty list, not null, so Read works here too.
        Assert.Empty(Read());

        // Ask runs at each call of Read, so every call sees the current state.
        IEnumerable<string> Read() => Ask(RestApi.GetAppDataAsObservable("@me", "@self", "@app", null, Player)).entry!
            .Select(static entry => $"{entry.key}={entry.value}");
    }

    [Fact]
    public void Texts_belong_to_the_player_who_wrote_them()
    {
        Start(Platform.Members[0]);
        var text = Ask(RestApiHelper.Request.PostInspection("よろしく", null)).GetFirstEntry()!;
        // The reply contains the status as a number, so the enum is cast for the comparison.
        Assert.Equal(("1001", (int?)UserTextStatus.Completed), (text.authorId, text.status));
        Assert.True(Sdk.RequestApi.UpdateUserText(text.textId!, "またね").Execute().IsSuccess);

        var read = Sdk.BatchApi.RequestUserText(text.textId!).Execute().UserTexts.Single();
        Assert.Equal("またね", read.Data);
        // The wide tolerance shows that the time was read in the right unit; it wouldn't notice a
        // wrong time zone.
        Assert.Equal(DateTime.UtcNow, read.CreatedTime!.Value, TimeSpan.FromDays(1));

        // To another player the text seems not to exist: the reply is 404, and the text stays.
        SdkPlugin.loginInfo = LoginOf(Platform.Members[1]);
        Assert.Equal(404, Assert.Throws<HttpException>(() =>
            Ask(RestApiHelper.Request.DeleteInspection([text.textId!]))).result.statusCode);
        // The author must be logged in again, or this request would be refused as well. Asking for
        // the deleted text then gives an empty list, not an error.
        SdkPlugin.loginInfo = LoginOf(Platform.Members[0]);
        Ask(RestApiHelper.Request.DeleteInspection(text.textId!));
        Assert.Empty(Ask(RestApiHelper.Request.GetInspection([text.textId!])).entry!);
    }

    [Fact]
    public void A_players_activities_are_visible_to_friends_and_others_can_be_ignored()
    {
        Start(Platform.Members[0]);
        Ask(RestApiHelper.Request.PostActivity(new Activity { title = "灯台に着いた" }));
        // This posts the second activity through a request object. Both end up in the same list,
        // in the order they were sent.
        Assert.True(Sdk.RequestApi.PostActivity("火を守った", "", "", "").Execute().IsSuccess);
        Assert.Equal(["灯台に着いた", "火を守った"], Platform.Members[0].Activities);

        Assert.True(Ask(RestApiHelper.Request.ExistsInMyBlocklist("1003")).GetFirstEntry());
        Assert.False(Ask(RestApiHelper.Request.ExistsInMyBlocklist("1002")).GetFirstEntry());
        Assert.Equal("1003", Sdk.BatchApi.RequestBlocklist("1001", 0, 5).Execute().Blocklist.Single().TargetId);
    }

    // Two kinds of requests use different names for the same two settings.
    [Fact]
    public void Pictures_of_players_have_the_requested_size()
    {
        Start(Platform.Members[0]);
        var builder = new ThumbnailQueryParameterBuilder { size = Thumbnail.Size.Large, fitSmall = true };
        // There is no member "9". It is left out without an error, so a picture's position can
        // differ from that of its id in the request.
        var pictures = Ask(RestApiHelper.Request.GetThumbnail(["1001", "9", "1002"], builder)).entry!;
        Assert.Equal(["1001", "1002"], pictures.Select(static picture => picture.id));

        string same = Sdk.BatchApi.RequestThumbnail("1001", ThumbnailSize.Large, true).Execute().Thumbnails[0].Url!;
        Assert.Equal(pictures[0].url, same);
        // The address of a picture works without a signature, so the request has neither keys nor
        // a token.
        var drawn = Ask(CoreApi.RawRequestAsObservable("GET", same, null, null, null, OAuthKind.None,
            new OAuthParams(null, null, new AccessToken()), null));
        // The picture is a text, so its width can be read from it.
        Assert.Contains("width=\"100\"", System.Text.Encoding.UTF8.GetString(drawn.body));
    }

    [Fact]
    public void The_sandbox_accepts_a_login_with_a_password()
    {
        Start(Platform.Members[0]);
        var (key, secret) = (Platform.ConsumerKey, Platform.ConsumerSecret);
        var member = Platform.Members[1];
        // A wrong password is reported by the error in a normal reply; Ask doesn't throw.
        Assert.Equal(1, Ask(CoreApi.LoginAsObservable("1002", "wrong", false, key, secret)).error);

        // The steps depend on each other: the login gives a secureId, and only with it does the
        // check return the member's id and token.
        var login = Ask(CoreApi.LoginAsObservable("1002", member.Password, false, key, secret)).data!;
        var user = Ask(CoreApi.CheckUserAsObservable(login.secureId, true, key, secret)).result!;
        Assert.Equal(("1002", member.Token), (user.user_id, user.oauth_token));
        Assert.Equal("kvo", Ask(CoreApi.GetConfigAsObservable(true, key, secret)).result!.site);
    }
}
