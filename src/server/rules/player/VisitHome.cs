using kvo.api;

namespace kvo.server.rules.player;

/// <summary>Hears that the player is on the home screen. Nothing follows from that.</summary>
sealed class VisitHome : Rule<KvoVisitHomeRequest>
{
    protected override void Answer(KvoVisitHomeRequest request, Call call)
    {
    }
}
