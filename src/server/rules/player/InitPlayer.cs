using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.player;

/// <summary>Creates the player when an account logs in for the first time. Every login sends this.</summary>
sealed class InitPlayer : Rule<KvoInitPlayerRequest>
{
    protected override void Answer(KvoInitPlayerRequest request, Call call)
    {
        if (!call.Player.IsStarted) new Beginning(call).Make();
        else call.Quests.TakeBackStart();
        call.Player.Record.Change().LoginAt = call.Now;
    }
}
