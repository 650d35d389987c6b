using kvo.api;

namespace kvo.server.rules.player;

/// <summary>Called when the player enters the home, and at once when a battle is given up.</summary>
sealed class VisitHome : Rule<KvoVisitHomeRequest>
{
    protected override void Answer(KvoVisitHomeRequest request, Call call) => call.Quests.LeaveBattle();
}
