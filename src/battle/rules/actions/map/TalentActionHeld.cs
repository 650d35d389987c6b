namespace kvo.battle;

/// <summary>
/// Base of talents that act at the end of the step, while the clock stands still, so that the player notices the
/// change.
/// </summary>
public abstract class TalentActionHeld : TalentAction
{
    protected internal sealed override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected sealed override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        ActHeld(data);
        return [];
    }

    protected abstract void ActHeld(MainPhaseFunctionData data);
}
