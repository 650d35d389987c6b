using System.Text;
using kvo.api.protection;

namespace kvo.client.tests.net;

/// <summary>A player who is logged in to a server that sends prepared replies.</summary>
public abstract class ScriptedTest : NetTest
{
    const string Password = "kdfp of the login";

    protected ScriptedTest()
    {
        Door.URL = Server.Address;
        Configuration.LogIn("token", Password);
        UserData.Instance.SetMetaData(new UserMetaData("ABCD1234"));
    }

    protected TestServer Server { get; } = new();

    /// <summary>Prepares a successful reply with these keys beside its status.</summary>
    protected void Reply(string keys = "", int code = 0, string headers = "") =>
        Server.Reply($$"""{"status":{"code":{{code}},"message":""}{{(keys == "" ? "" : ",")}}{{keys}}}""",
            headers: headers);

    /// <summary>
    /// Prepares a successful reply with empty lists, which suits most requests, and with the token of the next page.
    /// </summary>
    protected void ReplyLists(string next = "") => Reply($$"""
        "data":{"player":{},"modules":{"experience":[{}],"stamina":[{}]},"prefs_list":[],
        "units":[],"boms":[],"compositions":[],"rental_units":{},"wallets":[],
        "gacha_ids":[],"record_list":[],"counter_list":[],"sheets":[],"skins":[],"items":[],
        "sequence_token":"{{next}}"}
        """);

    /// <summary>The body of the last request without its protection.</summary>
    protected string LastBody => BodyOf(^1);

    protected string BodyOf(Index request) =>
        Encoding.UTF8.GetString(new AesCrypt(new SecretString(Password), ClientSettings.Protection)
            .Decrypt(Server.Requests[request].Body));

    protected void Finish() => Until(() => !Door.IsConnecting);

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        GC.SuppressFinalize(this);
    }
}
