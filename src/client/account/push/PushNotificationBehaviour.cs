namespace kvo.client.account;

/// <summary>Registers with the push service once per run.</summary>
public sealed class PushNotificationBehaviour : SceneSingleton<PushNotificationBehaviour>
{
    protected override void ActAwake() => PushNotificationConfiguratorBase.CreateInstance().Configure();
}
