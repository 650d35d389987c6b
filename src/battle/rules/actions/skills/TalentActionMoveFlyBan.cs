namespace kvo.battle;

/// <summary>
/// Units that come from now on walk from circle to circle, although they could fly; or they fly again.
/// </summary>
public sealed class TalentActionMoveFlyBan : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Battle.PlayerManager.IsMoveFlyBan = GetParam(0) != 0;
}
