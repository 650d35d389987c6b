namespace kvo.battle;

/// <summary>Changes what it costs to send its owner out: it acts when he joins those who wait.</summary>
public abstract class TalentActionOrganize : TalentAction
{
    protected sealed override Trigger PassiveTriggerTiming => Trigger.Organize;

    protected sealed override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Organize ? Activate.Instant : Activate.None;
}
