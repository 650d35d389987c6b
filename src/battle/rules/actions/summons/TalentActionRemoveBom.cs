namespace kvo.battle;

/// <summary>No support unit waits any more.</summary>
public sealed class TalentActionRemoveBom : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Battle.PlayerManager.StandbyPlayerController.RemoveStandbyPlayerBom();
}
