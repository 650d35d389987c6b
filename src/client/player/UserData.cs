namespace kvo.client.player;

/// <summary>The client's copy of what the player owns. Replies write it; screens read it and follow its changes.</summary>
public sealed partial class UserData : Singleton<UserData>
{
    /// <summary>What changed.</summary>
    public enum Param
    {
        Level = 0,
        Exp = 1,
        Stamina = 2,
        MaxStamina = 3,
        StaminaCount = 4,
        StaminaMaxCount = 5,
        DropCount = 6,
        PlayerName = 7,
        HomeUnit = 8,
        SalesUpdate = 9,
    }

    readonly Subject<Param> m_userDataSubject = new();

    /// <summary>For the changes named, or for all; ends with the component.</summary>
    public void SubScribe(Action<UserData> callback, Component? component, params Param[] param)
    {
        if (component == null) return;

        m_userDataSubject.Subscribe(changed =>
        {
            if (param.Length == 0 || param.Contains(changed)) callback(this);
        }).AddTo(component);
    }
}
