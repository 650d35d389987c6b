using kvo.api;

namespace kvo.server.rules.boot;

/// <summary>The game is always open; an empty mode says so.</summary>
sealed class CheckMaintenance : Rule<KvoCheckMaintenanceRequest, CheckMaintenanceResponse200Data>
{
    protected override CheckMaintenanceResponse200Data Answer(KvoCheckMaintenanceRequest request, Call call) => new("");
}
