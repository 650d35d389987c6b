namespace kvo.battle;

/// <summary>Changes the scale of the map for a while.</summary>
[TalentKind(TalentDefine.Type.ZoomMap)]
public sealed class TalentActionZoomMap : TalentActionShow
{
    protected internal override int ParamRequiredCount => 2;

    protected override Presentation? GetPresentation(MainPhaseFunctionData data) =>
        GetParam(1) > 0 ? new ZoomPresentation(GetParam(0) / (float)GetParam(1), GetParam(1)) : null;
}
