/*
 * Sends a form through the platform's relay to a TestServer that plays the game's own server, and
 * compares what arrives there with what comes back. The relay uses the security token in
 * SdkPlugin.loginInfo, which is renewed first if it is too old. The last test builds the relay's
 * form directly and sends nothing.
 */
using System.Text;
using kvo.client.tests.net;
using Vantor.Sdk;

namespace kvo.client.tests.account.sdk;

/// <summary>Posts to a server of the game itself, by way of the platform.</summary>
public sealed class RelayTests : PlatformTest
{
    readonly TestServer m_server = new();

    public override void Dispose()
    {
        // The game and the platform stop first, so that neither can still ask this server.
        base.Dispose();
        m_server.Dispose();
    }

    [Theory, InlineData(29, false), InlineData(30, true)]
    public void An_old_token_is_renewed_before_it_is_used(int minutes, bool isRenewed)
    {
        m_server.Reply("ok}", 201);
        Start(Platform.Members[0]);
        var old = SdkPlugin.loginInfo.securityToken;
        // Only the token's time is changed. At 29 minutes it is still used, at 30 it is replaced.
        SdkPlugin.UpdateSecurityToken(old with { dateTime = DateTime.UtcNow.AddMinutes(-minutes) });

        var result = Ask(RestApiHelper.Batch.PostMakeRequest(m_server.Address + "/save",
            [new("text", "灯 & x=1"), new("", "lost"), new("empty", "")]));

        // The first status is the platform's own, and rc is the one that the game's server gave.
        Assert.Equal((200, 201, "ok}"), (result.statusCode, result.rc, result.body));
        // A pair without a name is left out, but one without a value is sent.
        Assert.Equal("text=%E7%81%AF%20%26%20x%3D1&empty=", Encoding.UTF8.GetString(m_server.Requests.Single().Body));
        Assert.Equal(isRenewed, SdkPlugin.loginInfo.securityToken.token != old.token);
        Assert.Equal("1001", SdkPlugin.loginInfo.userId);
    }

    /// <summary>
    /// Null values are left out: 17 fields remain without name and key, the name adds one and the
    /// key another.
    /// </summary>
    [Theory, InlineData("key", "", 19), InlineData(null, "", 18), InlineData(null, null, 17)]
    public void The_form_of_a_relayed_request_contains_only_known_values(string? publicKey, string? name, int fields)
    {
        string form = RestApi.RelayForm(name, "https://game.example/", [], "a+b/c==", publicKey);
        Assert.Equal(fields, form.Split('&').Length);
        Assert.Contains("url=https%3A%2F%2Fgame.example%2F&", form);
        // The token is inserted as it is, while the url is escaped.
        Assert.Contains("&st=a+b/c==&", form);
    }
}
