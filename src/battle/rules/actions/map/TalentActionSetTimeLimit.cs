namespace kvo.battle;

/// <summary>Base of time limits. A new one replaces the previous one.</summary>
public abstract class TalentActionSetTimeLimit : TalentActionHeld
{
    protected internal sealed override int ParamRequiredCount => 1;

    protected abstract void ActAtLimit(MainPhaseFunctionData data);

    protected sealed override void ActHeld(MainPhaseFunctionData data)
    {
        var loop = data.Battle.Loop;
        data.Battle.TimeLimit.SetData(
            GetParam(0), () => loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, LimitArrivalFunction)));
    }

    IEnumerable<IShown?> LimitArrivalFunction(MainPhaseFunctionData data)
    {
        ActAtLimit(data);
        return [];
    }
}
