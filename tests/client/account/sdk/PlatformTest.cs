using kvo.client.tests.ui;
using kvo.engine.system;
using kvo.server;
using kvo.server.platform;
using kvo.server.tests;
using R3;
using Vantor.Sdk;

namespace kvo.client.tests.account.sdk;

/// <summary>A game that knows the platform which runs on this machine.</summary>
public abstract class PlatformTest : UiTest
{
    readonly List<Uri> m_opened = [];

    // Servers begin before the game and end after it: what they wait for must not wait for the game's thread.
    readonly (Platform Platform, LocalServer Server) m_place = Open();

    protected PlatformTest() => AddressOpener.Opened += m_opened.Add;

    protected Platform Platform => m_place.Platform;

    /// <summary>The pages that a browser would have shown.</summary>
    protected IEnumerable<string> Opened => m_opened.Select(static page => page.Segments[^1]);

    protected void Start(Member member)
    {
        DesktopPlatform.Provide(Platform.SettingsFor(member, m_place.Server.Address));
        SdkPlugin.Initialize();
    }

    /// <summary>For a game that goes on as somebody else.</summary>
    protected static LoginInfo LoginOf(Member member) => new()
    {
        userId = member.Id,
        accessToken = new AccessToken { token = member.Token, tokenSecret = member.TokenSecret },
    };

    /// <summary>Lets the game run until the answer is there.</summary>
    protected T Ask<T>(Observable<T> question)
    {
        var answer = question.FirstAsync();
        for (int i = 0; i < 300 && !answer.IsCompleted; i++) Host.Frame();
        Assert.True(answer.IsCompleted);
        return answer.GetAwaiter().GetResult();
    }

    public override void Dispose()
    {
        AddressOpener.Opened -= m_opened.Add;
        base.Dispose();
        m_place.Server.Dispose();
    }

    static (Platform, LocalServer) Open()
    {
        var platform = new Platform("kvo", TimeProvider.System);
        return (platform, LocalServer.Start(new ServerOptions { MasterData = new SampleData(), Platform = platform }));
    }
}
