namespace kvo.battle;

/// <summary>Only shows something, and the clock stands still for as long as it takes.</summary>
public abstract class TalentActionShow : TalentAction
{
    /// <summary>Null when there is nothing to show.</summary>
    protected abstract Presentation? GetPresentation(MainPhaseFunctionData data);

    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected sealed override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) =>
        GetPresentation(data) is { } what ? Held.Until(data.Battle.Stage.Show(what)) : [];
}
