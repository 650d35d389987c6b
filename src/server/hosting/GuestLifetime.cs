using Microsoft.Extensions.Hosting;

namespace kvo.server.hosting;

/// <summary>The server runs in the game's process, so it must not handle the signals that end the game.</summary>
sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
