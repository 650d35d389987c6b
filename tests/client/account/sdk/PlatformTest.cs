using kvo.client.tests.ui;
using kvo.engine.system;
using kvo.server;
using kvo.server.platform;
using kvo.server.tests;
using R3;
using Vantor.Sdk;

namespace kvo.client.tests.account.sdk;

/// <summary>A game that is connected to the platform on this machine.</summary>
public abstract class PlatformTest : UiTest
{
    readonly List<Uri> m_opened = [];

    // Servers start before the game and stop after it, because they must not wait for the game's thread.
    readonly (Platform Platform, LocalServer Server) m_place = Open();

    protected PlatformTest() => AddressOpener.Opened += m_opened.Add;

    protected Platform Platform => m_place.Platform;

    /// <summary>The pages that would have been opened in a browser.</summary>
    protected IEnumerable<string> Opened => m_opened.Select(static page => page.Segments[^1]);

    protected void Start(Member member)
    {
        DesktopPlatform.Provide(Platform.SettingsFor(member, m_place.Server.Address));
        SdkPlugin.Initialize();
    }

    /// <summary>Creates the login with which the game continues as another member.</summary>
    protected static LoginInfo LoginOf(Member member) => new()
    {
        userId = member.Id,
        accessToken = new AccessToken { token = member.Token, tokenSecret = member.TokenSecret },
    };

    /// <summary>Runs the game until there is a reply.</summary>
    protected T Ask<T>(Observable<T> question)
    {
        var answer = question.FirstAsync();
        Until(() => answer.IsCompleted);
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
