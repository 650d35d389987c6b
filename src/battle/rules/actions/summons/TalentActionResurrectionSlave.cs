namespace kvo.battle;

/// <summary>Revives the fallen slaves of its owner and heals the others.</summary>
[TalentKind(TalentDefine.Type.ResurrectionSlave)]
public sealed class TalentActionResurrectionSlave : TalentActionSlaves
{
    protected override void ActForSlavesOf(int ownerAppIndex, GameSystem battle) =>
        battle.EnemyManager.ResurrectionEnemyBySlaveMasterAppIndex(
            ownerAppIndex,
            appAnim: !IsParamLengthOver(0) || GetParam(0) != 0,
            appInvincible: !IsParamLengthOver(1) || GetParam(1) != 0);
}
