namespace kvo.battle;

/// <summary>Base of talents that only show something. The clock stands still as long as that takes.</summary>
public abstract class TalentActionShow : TalentAction
{
    /// <summary>Null when there is nothing to show.</summary>
    protected abstract Presentation? GetPresentation(MainPhaseFunctionData data);

    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected sealed override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) =>
        GetPresentation(data) is { } what ? Held.Until(data.Battle.Stage.Show(what)) : [];
}
