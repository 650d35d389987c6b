using kvo.client.home;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys;

/// <summary>
/// Whatever goes wrong on the way in, the player ends on a title that takes touches, and from there gets home.
/// </summary>
public sealed class WaysBackJourneys
{
    /// <summary>What a player taps who only wants to go on, boldest first.</summary>
    static readonly string[] WaysOn = ["タイトルへ", "OK", "同意して始める", "Sky"];

    public static TheoryData<string, Fault> Troubles => new()
    {
        { "", Fault.CutLine with { Times = 8 } },
        { "appenv/ep-conf", Fault.CutLine },
        { "maintenance/check", Fault.Maintenance },
        { "asset_bundle/version", Fault.CutLine },
        { "auth/handshake", Fault.CutLine },
        { "auth/credential/issue", Fault.Broken },
        { "auth/login/credential", Fault.Maintenance },
        { "player/init", Fault.NoAnswer },
        { "player/get", Fault.Maintenance },
        { "prefs/list", Fault.CutLine },
        { "wallet/all", Fault.AssetsChanged },
        { "item/list", Fault.HalfReply },
        { "skin/all", Fault.Nonsense },
    };

    [Theory]
    [MemberData(nameof(Troubles))]
    public void Trouble_on_the_way_in_leads_to_the_title_and_home(string operation, Fault trouble)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        var faults = game.Game.Server.Options.Faults;
        faults.Add(trouble with { Path = operation });
        for (int second = 0; second < 240 && SceneObject.FindAnywhere<HomeStateController>() == null; second++)
        {
            game.Driver.Wait(1f);
            if (WaysOn.FirstOrDefault(game.Driver.CanTouch) is { } way) game.Driver.Tap(way);
        }
        Assert.True(SceneObject.FindAnywhere<HomeStateController>() != null,
            $"The player is stuck at: {string.Join(" | ", game.Driver.Texts())}");
        Assert.True(faults.IsEmpty, $"{operation} was never asked for");
    }
}
