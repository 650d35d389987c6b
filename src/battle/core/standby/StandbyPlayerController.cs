namespace kvo.battle;

/// <summary>
/// Units that wait to be sent, in the order in which they were added. Commands call them by their number.
/// </summary>
public sealed class StandbyPlayerController(GameSystem battle)
{
    readonly List<CharacterStandbyData> m_standbyDataList = [];
    int m_nextIndex;
    InvokingCondition? m_summonRestrict;

    // For whoever shows them: no rule listens.
    [NotState] Action<CharacterStandbyData, bool>? m_addCalls;
    [NotState] Action<CharacterStandbyData>? m_removeCalls;

    /// <summary>Also those that are used up: only their icons are gone.</summary>
    public IReadOnlyList<CharacterStandbyData> StandbyDataList => m_standbyDataList;

    /// <param name="call">True as its second argument when only the stock of a token has grown.</param>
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

    /// <summary>Nobody who can't come even once is added.</summary>
    public void AddStandbyPlayer(PlayerData playerData)
    {
        if (playerData.Stock == 0) return;

        var data = new CharacterStandbyData(battle, playerData, m_nextIndex++);
        m_standbyDataList.Add(data);
        m_addCalls?.Invoke(data, false);
    }

    /// <summary>Somebody who has left waits again.</summary>
    public void RelocateStandbyPlayer(PlayerData playerData, int standbyCount)
    {
        if (GetStandbyData(playerData) is not { } data) return;

        data.StandbyCount = standbyCount;
        m_addCalls?.Invoke(data, false);
    }

    /// <summary>Takes one from its stock.</summary>
    /// <param name="forciblyExhaust">It can't come again, however many are left.</param>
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

    /// <summary>Whoever held the token has left.</summary>
    public void LostCallTokenOwner(TokenData tokenData)
    {
        if (GetStandbyData(tokenData) is { } data) RemoveStandbyPlayer(data, forciblyExhaust: true);
    }

    /// <summary>Whoever fulfils one of these conditions can't be sent.</summary>
    public void AddSummonRestrict(InvokingCondition condition) => (m_summonRestrict ??= new()).AddRange(condition);

    public bool CheckSummonRestrict(CharacterDataBase data) =>
        m_summonRestrict is not null && m_summonRestrict.Test(battle, null, data);

    // Hot: every step.
    public void Update()
    {
        foreach (var data in m_standbyDataList) data.UpdateStandbyTime();
    }
}
