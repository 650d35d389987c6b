namespace kvo.battle;

/// <summary>
/// Base of talents that hurt or heal all their targets without an attack. They can act at almost any event.
/// </summary>
public abstract class TalentActionDirectBase : TalentAction
{
    protected internal override int ParamRequiredCount => 3;

    protected override bool IsConditionCheck => false;

    protected override Activate GetActivateTiming(Trigger trigger) => trigger switch
    {
        Trigger.Attack => Activate.AfterDamageForAttacker,
        Trigger.Block => Activate.AfterDamageForBlocker,
        Trigger.Evacuate or Trigger.Dead or Trigger.Lost or Trigger.EntryPoint or Trigger.SummonMatchAttribute =>
            Activate.Instant,
        _ => base.GetActivateTiming(trigger),
    };
}
