/*
 * Sets up push messages and reports to tracking when the player opens one. Configure returns at
 * once, and Register continues in the background: it waits for the dependency check, attaches the
 * handlers, asks for permission and finally requests the token. A failure is only logged, so the
 * game runs on without push messages.
 */
namespace kvo.client.account;

public sealed class PushNotificationConfiguratorLumora(IPushService m_app) : PushNotificationConfiguratorBase
{
    /// <summary>
    /// GetCampaignId returns this if the data, the key or its value is missing, so tracking gets a
    /// text in each case.
    /// </summary>
    const string NoCampaign = "no_campaign_id";

    public override void Configure()
    {
        Log.Info("[lumora] check and fix dependencies async");
        // Register also runs if the check has failed. The default scheduler keeps it off the
        // caller's thread.
        m_app.CheckAndFixDependencies().ContinueWith(Register, TaskScheduler.Default);
    }

    /// <summary>The campaign of a message; empty if it has no data or no campaign.</summary>
    public static string GetCampaignId(IReadOnlyDictionary<string, string?>? data) =>
        data?.GetValueOrDefault("campaign_id") ?? NoCampaign;

    async Task Register(Task<IPushService.Status> check)
    {
        // Nobody awaits this task, so an exception that left it would go unnoticed.
        try
        {
            // Awaiting the finished check rethrows its exception here, inside the try block.
            var status = await check.ConfigureAwait(false);
            if (status != IPushService.Status.Available)
            {
                Log.Error($"[lumora] Could not resolve all Lumora dependencies: {status}");
                return;
            }
            Log.Info($"[lumora] available: {status}");
            // The handlers must be attached before GetToken, because SilentPushService raises
            // TokenReceived during that call.
            m_app.TokenReceived += OnTokenReceived;
            m_app.MessageReceived += OnMessageReceived;
            await m_app.RequestPermission().ConfigureAwait(false);
            await m_app.GetToken().ConfigureAwait(false);
            Log.Info("[lumora] token received");
        }
        catch (Exception error) { Log.Error(error, "[lumora] set-up"); }
    }

    // The token isn't written to the log, because anybody who knows it can send messages to this machine.
    static void OnTokenReceived(string token) => Log.Info("[lumora] Received Registration Token");

    static void OnMessageReceived(PushMessage message)
    {
        Log.Info("[lumora] OnMessageReceived");
        Log.Info($"[lumora] message id: {message.Id}");
        // Messages that merely arrive are logged but not tracked; only one opened through its
        // notification counts.
        if (!message.NotificationOpened) return;

        var campaignId = GetCampaignId(message.Data);
        Log.Info($"[lumora] campaignId: {campaignId}");
        TrackingService.SendPushNotificationOpenedEvent(campaignId);
    }
}
