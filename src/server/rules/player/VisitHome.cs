using kvo.api;

namespace kvo.server.rules.player;

/// <summary>
/// Called when the player enters the home or gives up a battle. It has no effect of its own, but like other requests it
/// says that the player has left the last battle.
/// </summary>
sealed class VisitHome : Rule<KvoVisitHomeRequest>
{
    protected override void Answer(KvoVisitHomeRequest request, Call call)
    {
    }
}
