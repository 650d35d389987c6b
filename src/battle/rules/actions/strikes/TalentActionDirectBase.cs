namespace kvo.battle;

/// <summary>Hurts or heals everybody whom it means, without an attack. It may do so at almost any occasion.</summary>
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
