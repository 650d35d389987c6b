namespace kvo.battle;

/// <summary>Puts somebody onto a circle who belongs to the quest and not to the player.</summary>
public sealed class TalentActionUnitPlacement : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        var (battle, tables) = (call.Battle, call.Battle.Setup.Tables);
        if (battle.SummonPointManager.GetSummonPoint(GetParam(1)) is not { IsSummoned: false } point) return;

        point.SetHide(false);
        if (tables.BattleNPCTable.GetData(GetParam(0), GetParam(1)) is not { } row || tables.CreatePlayerData(row) is not { } data) return;
        if (!point.CanSummon(data) || battle.PlayerManager.AddBattleObject(new(data, point)) is not { } unit) return;

        unit.DeadCoreDamage = row.deadCoreDamage;
        unit.IsEvacuateBan = true;
        unit.IsNPC = true;
        unit.IsMoveBan = row.moveBan;
        if (!row.lookAtLeft) return;

        data.IsLookAtRight = false;
        unit.SetLookAtRight(false);
    }
}
