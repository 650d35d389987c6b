using Microsoft.AspNetCore.Http;

namespace kvo.server.hosting;

static class Silence
{
    /// <summary>Sends no reply until the client gives up.</summary>
    public static async Task KeepSilent(this HttpContext http)
    {
        try
        {
            await Task.Delay(Timeout.Infinite, http.RequestAborted);
        }
        catch (OperationCanceledException)
        {
            http.Abort();
        }
    }
}
