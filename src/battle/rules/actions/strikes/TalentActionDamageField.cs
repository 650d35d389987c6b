namespace kvo.battle;

/// <summary>Lays ground that hurts or heals whoever stands on it.</summary>
public sealed class TalentActionDamageField : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override bool IsConditionCheck => false;

    public override int ExtraDamageFieldIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.Setup.Tables.DamageFieldTable.GetData(GetParam(0)) is not { } row) return;

        var group = GetTargetBattleObjectType(call.Owner, (TalentDefine.RangeType)row.range);
        if (group == eBattleObjectType.None) return;

        bool outlivesOwner = call.Option?.GetData(TalentOption.ValueType.DeleteDamageField) == 1;
        var field = call.Battle.DamageFieldManager.CreateDamageField(row, CreateDamageFieldAssaultData(call, row), group, outlivesOwner);
        field.SetAttackData(CreateAttackData(call.Owner, row));
        field.AfterSetup(GetPlace(call, row));
        call.Battle.DamageFieldManager.AddDamageField(field);
    }

    /// <summary>Whose ground it is: it hits the others.</summary>
    static eBattleObjectType GetTargetBattleObjectType(BattleObject? owner, TalentDefine.RangeType range) => range switch
    {
        TalentDefine.RangeType.FriendAll => eBattleObjectType.Enemy,
        TalentDefine.RangeType.EnemyAll => eBattleObjectType.Player,
        TalentDefine.RangeType.All => eBattleObjectType.Character,
        _ => owner?.ObjectType ?? eBattleObjectType.None,
    };

    static DamageCalculator CreateDamageFieldAssaultData(in TalentCall call, cDamageFieldData row)
    {
        var hit = new DamageCalculator(call.Owner, call.Guest);
        if (row.damageFixed > 0) hit.SetPower(row.damageFixed);
        else if (row.damageRate > 0 && call.Owner is { } owner) hit.SetPower(owner.Power * row.damageRate / 100);
        if (row.hitType != 0) hit.SetHitType((eDamageCalcType)row.hitType);
        return hit;
    }

    /// <summary>In whose order it hits: its own, not the owner's. Ground that nobody laid hits everybody alike.</summary>
    static AttackData? CreateAttackData(BattleObject? owner, cDamageFieldData row)
    {
        if (owner is null) return null;

        var attack = new AttackData(owner, null);
        attack.SetAttackerGroup(owner.ObjectType);
        attack.SetTargetType((eEngageType)row.targetType);
        attack.SetSortConfig(row.sortConfig);
        return attack;
    }

    Vector2 GetPlace(in TalentCall call, cDamageFieldData row)
    {
        if (call.Guest is { } guest) return guest.GetPosition();
        if (IsParamSubLengthOver(0, 2)) return new(GetParam(0, 1) / 100f, GetParam(0, 2) / 100f);

        return call.Owner?.GetPosition() ?? call.Battle.MapManager.ConvertOriginalPosToOperatePos(new(row.posX, row.posY));
    }
}
