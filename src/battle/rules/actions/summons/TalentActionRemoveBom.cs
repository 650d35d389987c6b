namespace kvo.battle;

/// <summary>Removes all support units that can be called.</summary>
[TalentKind(TalentDefine.Type.RemoveBom)]
public sealed class TalentActionRemoveBom : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Battle.PlayerManager.StandbyPlayerController.RemoveStandbyPlayerBom();
}
