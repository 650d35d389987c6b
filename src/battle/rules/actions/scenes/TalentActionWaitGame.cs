namespace kvo.battle;

/// <summary>Lets a moment pass while the clock stands still.</summary>
[TalentKind(TalentDefine.Type.WaitGame)]
public sealed class TalentActionWaitGame : TalentActionShow
{
    protected internal override int ParamRequiredCount => 1;

    protected override Presentation? GetPresentation(MainPhaseFunctionData data) =>
        GetParam(0) > 0 ? new WaitPresentation(GetParam(0)) : null;
}
