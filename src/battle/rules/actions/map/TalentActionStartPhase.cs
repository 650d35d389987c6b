namespace kvo.battle;

/// <summary>Opens the battle. The fight begins after its banner.</summary>
[TalentKind(TalentDefine.Type.StartPhase)]
public sealed class TalentActionStartPhase : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        // A battle without end comes back to its first wave.
        if (data.Battle.Loop.Phase == eGamePhase.Main) yield break;

        foreach (var wait in Held.Until(data.Battle.Stage.Show(new StartPresentation()))) yield return wait;
        data.Battle.Loop.ChangePhase(eGamePhase.Main);
    }
}
