namespace kvo.battle;

/// <summary>Shows a message that the player has to close.</summary>
[TalentKind(TalentDefine.Type.PopupGameWindow)]
public sealed class TalentActionPopupGameWindow : TalentActionShow
{
    protected internal override int ParamRequiredCount => 1;

    protected override Presentation? GetPresentation(MainPhaseFunctionData data) => new PopupPresentation(GetParam(0));
}
