using kvo.api;

namespace kvo.server.rules.boot;

/// <summary>Lets the client stay with this server.</summary>
sealed class GetServerAddress : Rule<KvoAppEndpointConfigRequest, AppEndpointConfigResponse200Data>
{
    protected override AppEndpointConfigResponse200Data Answer(KvoAppEndpointConfigRequest request, Call call) =>
        new(call.World.Address);
}
