namespace kvo.battle;

/// <summary>Units that fulfil the talent's condition can't be sent any more.</summary>
[TalentKind(TalentDefine.Type.SummonRestrict)]
public sealed class TalentActionSummonRestrict : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>The condition is checked for each unit that can be sent.</summary>
    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call)
    {
        var units = call.Battle.PlayerManager;
        units.StandbyPlayerController.AddSummonRestrict(ActivateCondition);
        units.StandbyAddBattleMemberController.AddSummonRestrict(ActivateCondition);
    }
}
