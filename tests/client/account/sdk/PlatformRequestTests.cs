/*
 * Covers the request objects of Sdk.RequestApi and Sdk.BatchApi, and the Sdk component that
 * listens in a scene. A request runs either with Execute, which returns the finished reply, or
 * with ExecuteAsync, which returns at once and calls back while frames run. Messages of the native
 * library are sent to the component by the name of its scene object and come out through static
 * members of Sdk. Most of this needs Start first; the last test provides its own native library
 * and calls SdkPlugin.Initialize itself.
 */
using Vantor.Sdk;
using Vantor.Sdk.Api;
using Sdk = Vantor.Sdk.Vantor;

namespace kvo.client.tests.account.sdk;

/// <summary>Requests as objects, and messages of the platform's library to a scene.</summary>
public sealed class PlatformRequestTests : PlatformTest
{
    [Fact]
    public void A_request_can_wait_for_its_reply_or_call_back()
    {
        Start(Platform.Members[0]);
        var friends = Sdk.RequestApi.RequestFriends().Execute();
        Assert.Equal((200, 2, "よあけ"), (friends.ResponseCode, friends.TotalResults, friends.Persons[0].Nickname));
        Assert.Equal("1002", Sdk.BatchApi.RequestPerson("1002").Execute().Persons.Single().Id);

        var heard = new List<string>();
        Sdk.RequestApi.PostMessage("やあ", "灯", ["1002"], [new VantorUrl(UrlType.Touch, "https://kvo.example/")])
            .ExecuteAsync(reply => heard.Add($"{reply.ResponseCode}"), _ => heard.Add("error"), () => heard.Add("end"));
        // Callbacks come only while frames run, so nothing may be heard yet. Afterwards the reply
        // comes before the end.
        Assert.Empty(heard);
        Frames(3);
        Assert.Equal(["200", "end"], heard);
        Assert.Equal(["灯"], Platform.Members[1].Inbox);
    }

    [Fact]
    public void A_refusal_counts_as_a_reply_and_a_missing_reply_as_an_error()
    {
        Start(Platform.Members[0]);
        // No member has this id. Execute returns the 404 instead of throwing, with the body as the
        // error message and an empty list rather than null.
        var nobody = Sdk.BatchApi.RequestPerson("9").Execute();
        Assert.Equal((404, "{}", 0, false),
            (nobody.ResponseCode, nobody.ErrorMessage, nobody.Persons.Count, nobody.IsSuccess));

        var errors = new List<Exception>();
        // The request has a method but no activity, so it fails without a reply. ExecuteAsync
        // passes that exception to the error callback.
        var empty = new VantorActivityRequest(Sdk.RequestApi) { Method = "post" };
        empty.ExecuteAsync(static _ => { }, errors.Add);
        Frames(3);
        Assert.IsType<ArgumentException>(Assert.Single(errors));
        // Without a callback for the reply, the exception is thrown straight to the caller.
        Assert.Throws<ArgumentNullException>(() => empty.ExecuteAsync(null!));
    }

    /// <summary>
    /// rc is 7 in all three cases, but it becomes the code only with status 200; otherwise the code
    /// is 0. If the body contains a known error name, the data is that name with its explanation,
    /// and the text around it is dropped. Other bodies stay as they are.
    /// </summary>
    [Theory]
    [InlineData(400, "… INVALID_SECURITY_TOKEN …", 0, "INVALID_SECURITY_TOKEN セキュリティトークンが不正です")]
    [InlineData(500, "down", 0, "down")]
    [InlineData(200, "ok", 7, "ok")]
    public void A_relayed_reply_contains_its_error_code(int status, string body, int code, string data)
    {
        var reply = new VantorMakeResponse(new VantorApi(), this,
            new MakeRequestResult { statusCode = status, rc = 7, body = body });
        Assert.Equal((code, data), (reply.Code, reply.Data));
    }

    [Fact]
    public void A_scene_gets_the_messages_of_the_native_library()
    {
        Start(Platform.Members[0]);
        // The name matters: the messages below are addressed to it.
        var scene = new SceneObject("Platform").Add<Sdk>();
        var heard = new List<TaskEventArgs>();
        Sdk.RegisterTaskEventListener((_, arguments) => heard.Add(arguments));

        kvo.engine.system.NativeObject.Send(scene.Name, "ReceiveTaskEvent",
            """{"classType":257,"eventType":260,"result":[1,"a"],"error":"closed"}""");
        kvo.engine.system.NativeObject.Send(scene.Name, "ReceiveWidgetLayout",
            """{"left":10,"top":20,"right":110,"bottom":220}""");
        // The messages need a frame to reach the listener.
        Host.Frame();

        var told = Assert.Single(heard);
        Assert.Equal((TaskEventClassType.ProfileDialog, TaskEventType.Error, "closed"),
            (told.ClassType, told.EventType, told.Error!.Message));
        // The elements of the result become texts, so the number 1 is read as "1".
        Assert.Equal(["1", "a"], (string[])told.Result!);
        // The message gives edges, the rectangle a size: 110 - 10 = 100 wide and 220 - 20 = 200
        // high.
        Assert.Equal(new Rect(10, 20, 100, 200), Sdk.WidgetRect);
    }

    [Fact]
    public void A_scene_can_open_the_pages_of_the_platform()
    {
        Start(Platform.Members[0]);
        new SceneObject("Platform").Add<Sdk>();
        Sdk.OpenWebView(WebViewPage.Setting, "");
        Sdk.OpenWebView(WebViewPage.Profile, "https://kvo.example/somebody");
        Sdk.OpenUpgradeDialogForGuest();
        // Opened gives the last step of each address, which is why the second page appears as
        // "somebody".
        Assert.Equal(["Settings", "somebody", "Upgrade"], Opened);

        // The listener is told the state of the network in the next frame, although nothing
        // changes it here.
        bool isKnown = false;
        Sdk.NetworkConnectionChanged += (_, _) => isKnown = true;
        Host.Frame();
        Assert.True(isKnown);
    }

    [Fact]
    public void Each_subscription_opens_a_page_and_gets_its_result()
    {
        Start(Platform.Members[0]);
        // The observable does nothing until it is subscribed to. Each Ask subscribes anew, so the
        // two calls open two pages.
        var page = SdkPlugin.OpenProfileViewAsObservable();
        Assert.Equal([WebViewEventKind.Succeeded, WebViewEventKind.Succeeded], [Ask(page).kind, Ask(page).kind]);
        Assert.Equal(["Profile", "Profile"], Opened);
    }

    [Fact]
    public void The_values_that_the_native_library_gave_before_an_error_are_kept()
    {
        var library = new HalfLibrary();
        kvo.engine.system.NativeObject.Provide("com.vantor.sdk.NativePlugin", _ => library);
        Assert.Equal("AndroidNativePlugin is not initialized",
            Assert.Throws<InvalidOperationException>(() => SdkPlugin.loginInfo).Message);

        // The second call must not start the library again, which Reboots proves by staying at 1.
        SdkPlugin.Initialize();
        SdkPlugin.Initialize();
        Logger.Log("words");

        // The login was read before the settings failed, so it is kept, and its numeric id 7
        // becomes a text. The settings stay null.
        Assert.Equal(("7", 1), (SdkPlugin.loginInfo.userId, library.Reboots));
        Assert.Null(SdkPlugin.nativeBridge.settings);
        // The settings that can't be read contain the secret, so a complaint about them must not
        // quote their text.
        Assert.DoesNotContain(Complaints, static line => line.Contains("secret"));
    }

    /// <summary>
    /// A native library whose login can be read but whose settings can't, because consumerSecret is
    /// a list instead of a text. Nothing here calls its private methods directly: they are found by
    /// name, so they must keep their names.
    /// </summary>
    sealed class HalfLibrary
    {
        public int Reboots { get; private set; }

        void SetUp() { }
        string GetLoginInfoAsJson() => """{"userId":7}""";
        string GetSdkSettingsAsJson() => """{"consumerSecret":["secret"]}""";
        void Reboot() => Reboots++;
    }
}
