namespace kvo.client.account;

public abstract class PushNotificationConfiguratorBase
{
    /// <summary>Starts the set-up without waiting for its end.</summary>
    public abstract void Configure();

    public static PushNotificationConfiguratorBase CreateInstance() =>
        new PushNotificationConfiguratorLumora(new SilentPushService());
}
