namespace kvo.battle;

/// <summary>Whoever fulfils the talent's condition can't be sent out any more.</summary>
public sealed class TalentActionSummonRestrict : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>It is asked for each unit that could be sent.</summary>
    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call)
    {
        var units = call.Battle.PlayerManager;
        units.StandbyPlayerController.AddSummonRestrict(ActivateCondition);
        units.StandbyAddBattleMemberController.AddSummonRestrict(ActivateCondition);
    }
}
