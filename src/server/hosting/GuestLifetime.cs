using Microsoft.Extensions.Hosting;

namespace kvo.server.hosting;

/// <summary>The server is a guest in the game's process: signals that end the game aren't its to catch.</summary>
sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
