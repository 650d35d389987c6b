using kvo.api;

namespace kvo.server.rules.player;

/// <summary>The client counts stamina on from the last recovery, so the record goes out as it is.</summary>
sealed class GetPlayer : Rule<KvoGetPlayerRequest, GetPlayerResponse200Data>
{
    protected override GetPlayerResponse200Data Answer(KvoGetPlayerRequest request, Call call)
    {
        var player = call.Player;
        var modules = new PlayerModuleProps([player.Stamina.Value],
            [new CompositionModuleProp("unit_deck", WireLimits.Decks, WireLimits.UnitsInDeck)], [player.Experience.Value]);
        return new GetPlayerResponse200Data(player.Profile.Value, player.Text.Value, modules);
    }
}
