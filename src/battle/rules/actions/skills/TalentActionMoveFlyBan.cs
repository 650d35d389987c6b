namespace kvo.battle;

/// <summary>Decides whether units that come from now on can fly between circles or have to walk.</summary>
[TalentKind(TalentDefine.Type.MoveFlyBan)]
public sealed class TalentActionMoveFlyBan : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Battle.PlayerManager.IsMoveFlyBan = GetParam(0) != 0;
}
