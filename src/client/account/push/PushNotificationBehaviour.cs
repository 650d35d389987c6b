namespace kvo.client.account;

/// <summary>Registers with the push service once in each run of the game.</summary>
public sealed class PushNotificationBehaviour : SceneSingleton<PushNotificationBehaviour>
{
    protected override void ActAwake() => PushNotificationConfiguratorBase.CreateInstance().Configure();
}
