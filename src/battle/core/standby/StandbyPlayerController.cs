namespace kvo.battle;

/// <summary>
/// The units that wait to be sent, in the order in which they were added. Commands use their numbers.
/// </summary>
public sealed class StandbyPlayerController(GameSystem battle)
{
    readonly List<CharacterStandbyData> m_standbyDataList = [];
    int m_nextIndex;
    InvokingCondition? m_summonRestrict;

    // Used only by views; no rule depends on it.
    [NotState] Action<CharacterStandbyData, bool>? m_addCalls;
    [NotState] Action<CharacterStandbyData>? m_removeCalls;

    /// <summary>All entries, including those that are used up, which have no icon any more.</summary>
    public IReadOnlyList<CharacterStandbyData> StandbyDataList => m_standbyDataList;

    /// <param name="call">Its second argument is true when only the stock of a token has grown.</param>
    public void AddAfterFuncOfAddStandbyPlayer(Action<CharacterStandbyData, bool> call) => m_addCalls += call;
    public void AddAfterFuncOfRemoveStandbyPlayer(Action<CharacterStandbyData> call) => m_removeCalls += call;

    public CharacterStandbyData? GetStanbyData(int id) => m_standbyDataList.Find(data => data.Index == id);
    public CharacterStandbyData? GetStandbyData(PlayerData playerData)
    {
        foreach (var data in m_standbyDataList)
            if (data.Data == playerData) return data;
        return null;
    }

    /// <summary>The token that belongs to a unit.</summary>
    public CharacterStandbyData? GetTokenStandbyData(CharacterDataBase ownerData) =>
        m_standbyDataList.Find(data => data.Data is TokenData token && token.Owner == ownerData);

    /// <summary>Adds a unit, unless it can't be sent even once.</summary>
    public void AddStandbyPlayer(PlayerData playerData)
    {
        if (playerData.Stock == 0) return;

        var data = new CharacterStandbyData(battle, playerData, m_nextIndex++);
        m_standbyDataList.Add(data);
        m_addCalls?.Invoke(data, false);
    }

    /// <summary>Adds a unit that has left the field, so that it can be sent again.</summary>
    public void RelocateStandbyPlayer(PlayerData playerData, int standbyCount)
    {
        if (GetStandbyData(playerData) is not { } data) return;

        data.StandbyCount = standbyCount;
        m_addCalls?.Invoke(data, false);
    }

    /// <summary>Takes one from the stock.</summary>
    /// <param name="forciblyExhaust">Whether it can't be sent again, however many are left.</param>
    public void RemoveStandbyPlayer(CharacterStandbyData data, bool forciblyExhaust)
    {
        if (forciblyExhaust && data.Data.IsToken) m_standbyDataList.Remove(data);
        if (forciblyExhaust || data.ReduceAndCheckExhaustTheStock()) m_removeCalls?.Invoke(data);
    }

    public void RemoveStandbyPlayerBom()
    {
        foreach (var data in m_standbyDataList)
            if (data.Data.IsBom) m_removeCalls?.Invoke(data);
        m_standbyDataList.RemoveAll(static data => data.Data.IsBom);
    }

    public void IncreaseTokenStock(CharacterDataBase ownerData, int stock, bool isLimitOver)
    {
        if (GetTokenStandbyData(ownerData) is not { Data: TokenData token } data) return;

        token.IncreaseStock(stock, isLimitOver);
        m_addCalls?.Invoke(data, true);
    }

    /// <summary>Called when the unit that brought a token has left.</summary>
    public void LostCallTokenOwner(TokenData tokenData)
    {
        if (GetStandbyData(tokenData) is { } data) RemoveStandbyPlayer(data, forciblyExhaust: true);
    }

    /// <summary>Adds a condition. Units that fulfil all conditions that were added can't be sent.</summary>
    public void AddSummonRestrict(InvokingCondition condition) => (m_summonRestrict ??= new()).AddRange(condition);

    public bool CheckSummonRestrict(CharacterDataBase data) =>
        m_summonRestrict is not null && m_summonRestrict.Test(battle, null, data);

    // Hot: every step.
    public void Update()
    {
        foreach (var data in m_standbyDataList) data.UpdateStandbyTime();
    }
}
