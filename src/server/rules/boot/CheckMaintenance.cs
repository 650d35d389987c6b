using kvo.api;

namespace kvo.server.rules.boot;

/// <summary>Tells whether the game is open. An empty mode says so.</summary>
sealed class CheckMaintenance : Rule<KvoCheckMaintenanceRequest, CheckMaintenanceResponse200Data>
{
    protected override CheckMaintenanceResponse200Data Answer(KvoCheckMaintenanceRequest request, Call call) =>
        new(call.World.IsBeforeDownload ? "BEFORE_DOWNLOAD" : "");
}
