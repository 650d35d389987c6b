namespace kvo.client.player;

/// <summary>
/// The client's copy of what the player owns and has reached. Replies write it through the operations that begin with
/// Set and Update; screens read it and follow its changes with <see cref="SubScribe"/>. The title starts with an empty
/// one.
/// </summary>
public sealed partial class UserData : Singleton<UserData>
{
    /// <summary>The parts of the state whose changes can be followed.</summary>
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

    /// <summary>Takes the tables that levels are computed from.</summary>
    public void Init() => m_userExpTableDataBase =
        DataBaseManager.Instance.LoadFromCache<PlayerRankExperienceTable>(MasterDataTables.FILE_NAME_PLAYER_EXP_TABLE);

    /// <summary>
    /// Follows the changes that are named, or all of them, until the component ends. The callback sees the state
    /// already changed.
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
