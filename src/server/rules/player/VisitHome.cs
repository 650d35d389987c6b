using kvo.api;

namespace kvo.server.rules.player;

/// <summary>The client tells that it is home. Nothing follows from that.</summary>
sealed class VisitHome : Rule<KvoVisitHomeRequest>
{
    protected override void Answer(KvoVisitHomeRequest request, Call call)
    {
    }
}
