namespace kvo.client.player;

/// <summary>
/// The client's copy of everything that the player has and has reached. Replies change it with the methods Set… and
/// Update…; screens read it and follow its changes with <see cref="SubScribe"/>. At the title it is created anew,
/// because another player may begin there. So whatever a player has chosen during a run belongs here, too.
/// </summary>
public sealed partial class UserData : Singleton<UserData>
{
    /// <summary>The parts of the state that can be followed.</summary>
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

    /// <summary>Reads the tables from which ranks are calculated.</summary>
    public void Init() => m_userExpTableDataBase =
        DataBaseManager.Instance.LoadFromCache<PlayerRankExperienceTable>(MasterDataTables.FILE_NAME_PLAYER_EXP_TABLE);

    /// <summary>
    /// Calls back after changes of the given parts, or of all parts, until the component is removed.
    /// </summary>
    public void SubScribe(Action<UserData> callback, Component? component, params Param[] param)
    {
        if (component == null) return;

        m_userDataSubject.Subscribe(changed =>
        {
            if (param.Length == 0 || param.Contains(changed)) callback(this);
        }).AddTo(component);
    }

    protected override void ActClear()
    {
        m_staminaCounter.Stop();
        m_staminaMaxCounter.Stop();
        ResetUnitEquipTransQuest();
    }

    void Notify(Param param) => m_userDataSubject.OnNext(param);
}
