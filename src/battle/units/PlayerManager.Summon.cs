namespace kvo.battle;

/// <summary>Sends a waiting unit.</summary>
public sealed partial class PlayerManager
{
    /// <summary>Adds a unit to those that can be sent. Its own talents may change its price.</summary>
    public void AddStandbyPlayer(PlayerData data)
    {
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.SummonCost, data.ChangeCost);
        option.Set(TalentOption.ValueType.SortieCount, data.ChangeSortieCount);
        var executor = new TalentExecutor();
        foreach (var ability in data.GetAbilityList())
            ability.RegistExeTalentData(executor, Trigger.Organize, new(Battle, null, null, option));
        data.ChangeCost = option.GetResult(TalentOption.ValueType.SummonCost);
        data.ChangeSortieCount = option.GetResult(TalentOption.ValueType.SortieCount);
        GetTargetStandbyPlayerController(data.IsAddBattleMember).AddStandbyPlayer(data);
    }

    /// <summary>
    /// Puts a waiting unit on a circle, or a token on a free place, and takes its price. False, without any change,
    /// when that isn't possible.
    /// </summary>
    /// <param name="pos">Only used without a circle.</param>
    public bool Summon(int standbyId, SummonPoint? summonPoint, Vector2 pos, bool isAddBattleMember)
    {
        if (GetStanbyData(standbyId, isAddBattleMember) is not { } standby) return false;

        var data = standby.Data;
        int cost = standby.SummonCost;
        int sortieCount = data.SortieCount;
        if (Battle.SortieCostManager.Point < cost || Battle.SortieCount < sortieCount) return false;

        var place = summonPoint?.GetPosition() ?? pos;
        if (Create(data, summonPoint, place) is not { } created) return false;

        Battle.BuffManager.UpdateBuffStatus(created);
        created.ExecuteAndForget(Trigger.Summon, created.Call());

        Battle.SortieCostManager.MinusPoint(cost);
        Battle.MinusSortieCount(sortieCount);
        GetTargetStandbyPlayerController(data.IsAddBattleMember).RemoveStandbyPlayer(standby, forciblyExhaust: false);
        (data as TokenData)?.Use();
        Battle.Stage.SummonEffect(place);
        if (data.IsBom)
        {
            Battle.Suspend();
            Battle.Stage.CutIn(created);
        }
        return true;
    }

    BattleObject? Create(PlayerData data, SummonPoint? point, Vector2 pos)
    {
        if (data is TokenData { TokenType: not eTokenCategory.Summon } token)
            return Battle.TokenManager.AddBattleObject(new(token, eBattleObjectType.Player, point, pos));
        if (point is null || point.IsSummoned || AddBattleObject(new(data, point)) is not { } unit) return null;

        if (data.IsLookAtRight) unit.SetLookAtRight(true);
        unit.PlayVoice(eVoiceType.Put_2);
        return unit;
    }
}
