namespace kvo.battle;

/// <summary>Opens an entry of the stage whose enemies serve its owner.</summary>
public sealed class TalentActionSummonSlave : TalentActionSlaves
{
    protected internal override int ParamRequiredCount => 1;

    protected override void ActForSlavesOf(int ownerAppIndex, GameSystem battle)
    {
        battle.MapManager.AddOpenGroup(GetParam(0));
        battle.MapManager.SetGroupSlaveMasterAppIndex(GetParam(0), ownerAppIndex);

        // Whoever is due at once comes in this very step.
        battle.MapManager.LateAction();
    }
}
