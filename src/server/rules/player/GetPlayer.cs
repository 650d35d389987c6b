using kvo.api;

namespace kvo.server.rules.player;

/// <summary>
/// Returns the player, with the modules that were asked for. The client calculates stamina from the last recovery, so
/// the record is sent unchanged.
/// </summary>
sealed class GetPlayer : Rule<KvoGetPlayerRequest, GetPlayerResponse200Data>
{
    protected override GetPlayerResponse200Data Answer(KvoGetPlayerRequest request, Call call)
    {
        var player = call.Player;
        var decks = new CompositionModuleProp("unit_deck", WireLimits.Decks, WireLimits.UnitsInDeck);
        var modules = new PlayerModuleProps(IfWanted("stamina", player.Stamina.Value), IfWanted("composition", decks),
            IfWanted("experience", player.Experience.Value));
        return new GetPlayerResponse200Data(player.Profile.Value, player.Text.Value, modules);

        T[] IfWanted<T>(string module, T record) =>
            request.player_module_ids?.Contains(module) == true ? [record] : [];
    }
}
