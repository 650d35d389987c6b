namespace kvo.battle;

/// <summary>Opens an entry of the stage whose enemies become slaves of its owner.</summary>
[TalentKind(TalentDefine.Type.SummonSlave)]
public sealed class TalentActionSummonSlave : TalentActionSlaves
{
    protected internal override int ParamRequiredCount => 1;

    protected override void ActForSlavesOf(int ownerAppIndex, GameSystem battle)
    {
        battle.MapManager.AddOpenGroup(GetParam(0));
        battle.MapManager.SetGroupSlaveMasterAppIndex(GetParam(0), ownerAppIndex);

        // Enemies that are due at once appear in this very step.
        battle.MapManager.LateAction();
    }
}
