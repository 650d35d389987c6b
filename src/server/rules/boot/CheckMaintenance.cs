using kvo.api;

namespace kvo.server.rules.boot;

/// <summary>Says whether the game is open. An empty mode means that it is.</summary>
sealed class CheckMaintenance : Rule<KvoCheckMaintenanceRequest, CheckMaintenanceResponse200Data>
{
    protected override CheckMaintenanceResponse200Data Answer(KvoCheckMaintenanceRequest request, Call call) =>
        new(call.World.IsBeforeDownload ? "BEFORE_DOWNLOAD" : "");
}
