using kvo.api;

namespace kvo.server.rules.boot;

/// <summary>The client goes on talking to the server that it found.</summary>
sealed class TellEndpoint : Rule<KvoAppEndpointConfigRequest, AppEndpointConfigResponse200Data>
{
    protected override AppEndpointConfigResponse200Data Answer(KvoAppEndpointConfigRequest request, Call call) =>
        new(call.World.Address);
}
