using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.player;

/// <summary>Every login asks for this. The first time it makes the player.</summary>
sealed class InitPlayer : Rule<KvoInitPlayerRequest>
{
    protected override void Answer(KvoInitPlayerRequest request, Call call)
    {
        if (!call.Player.IsStarted) new Beginning(call).Make();
        call.Player.Record.Change().LoginAt = call.Now;
    }
}
