namespace kvo.battle;

/// <summary>Gives the player a chance to win one of the quest's drops.</summary>
[TalentKind(TalentDefine.Type.DropItem)]
public sealed class TalentActionDropItem : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (IsActivationRandomAbility(call.Battle, GetParam(1))) call.Battle.AddDropItem(GetParam(0));
    }
}
