namespace kvo.client.account;

public abstract class PushNotificationConfiguratorBase
{
    /// <summary>Starts the set-up and comes back at once.</summary>
    public abstract void Configure();

    public static PushNotificationConfiguratorBase CreateInstance() =>
        new PushNotificationConfiguratorLumora(new SilentPushService());
}
