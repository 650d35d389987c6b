namespace kvo.battle;

/// <summary>Base of talents that refill the stock of a unit's token.</summary>
public abstract class TalentActionTokenStock(bool isLimitOver) : TalentAction
{
    protected internal sealed override int ParamRequiredCount => 1;

    protected internal sealed override void ActExecute(in TalentCall call)
    {
        if (GetTargetBattleObject(call) is { IsToken: false, Data: PlayerData unit })
            call.Battle.PlayerManager.GetTargetStandbyPlayerController(unit.IsAddBattleMember)
                .IncreaseTokenStock(unit, GetParam(0), isLimitOver);
    }
}

/// <summary>Increases the stock of the token beyond its limit.</summary>
[TalentKind(TalentDefine.Type.TokenStockIncrease)]
public sealed class TalentActionTokenStockIncrease() : TalentActionTokenStock(isLimitOver: true);

/// <summary>Refills the stock of the token up to its limit.</summary>
[TalentKind(TalentDefine.Type.TokenStockRecovery)]
public sealed class TalentActionTokenStockRecovery() : TalentActionTokenStock(isLimitOver: false);
