using kvo.api;

namespace kvo.server.rules.player;

/// <summary>Called when the player enters the home. It has no effect.</summary>
sealed class VisitHome : Rule<KvoVisitHomeRequest>
{
    protected override void Answer(KvoVisitHomeRequest request, Call call)
    {
    }
}
