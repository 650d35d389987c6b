namespace kvo.battle;

/// <summary>Refills the token of a unit that waits to be laid out.</summary>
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

/// <summary>More of them than before can wait.</summary>
public sealed class TalentActionTokenStockIncrease() : TalentActionTokenStock(isLimitOver: true);

/// <summary>As many as could wait from the beginning.</summary>
public sealed class TalentActionTokenStockRecovery() : TalentActionTokenStock(isLimitOver: false);
