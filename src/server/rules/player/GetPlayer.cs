using kvo.api;

namespace kvo.server.rules.player;

/// <summary>
/// Returns the player. The client calculates stamina from the last recovery, so the record is sent unchanged.
/// </summary>
sealed class GetPlayer : Rule<KvoGetPlayerRequest, GetPlayerResponse200Data>
{
    protected override GetPlayerResponse200Data Answer(KvoGetPlayerRequest request, Call call)
    {
        var player = call.Player;
        var decks = new CompositionModuleProp("unit_deck", WireLimits.Decks, WireLimits.UnitsInDeck);
        var modules = new PlayerModuleProps([player.Stamina.Value], [decks], [player.Experience.Value]);
        return new GetPlayerResponse200Data(player.Profile.Value, player.Text.Value, modules);
    }
}
