namespace kvo.battle;

/// <summary>Changes an enemy into another one, as soon as possible or instead of its death.</summary>
[TalentKind(TalentDefine.Type.ModeChange)]
public sealed class TalentActionModeChange : TalentAction
{
    protected override Trigger ManualTriggerTiming => Trigger.EarlyPassive;
    protected override Trigger PassiveTriggerTiming => Trigger.EarlyPassive;

    public override int ExtraEnemyIndex => GetParam(0);

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Dead or Trigger.EntryPoint ? Activate.Instant : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not Character owner) return;

        // A dying enemy comes back as the other one.
        call.Option?.AddList(TalentOption.ValueType.Comeback, 1);

        int id = GetParam(0) != 0 ? GetParam(0) : owner.Data.ModeChangeId;
        owner.SetModeChangeID(id);
        DeactivateAction = () =>
        {
            if (!owner.IsDead) owner.CancelModeChangeID(id);
        };
    }
}
