namespace kvo.battle;

/// <summary>All areas on the ground that hit or heal. They stand still together with the clock.</summary>
public sealed class DamageFieldManager(GameSystem battle)
{
    readonly List<DamageField> m_damageFields = [];

    /// <summary>In the order in which they were placed.</summary>
    public IReadOnlyList<DamageField> DamageFields => m_damageFields;

    public void Action()
    {
        for (int i = 0; i < m_damageFields.Count;)
        {
            // Areas that have ended in the last step are removed in this one.
            if (m_damageFields[i].GetState() == DamageField.State.Lost)
            {
                m_damageFields[i].Release();
                m_damageFields.RemoveAt(i);
            }
            else m_damageFields[i++].Action();
        }
    }

    /// <summary>Places an area of the table: under the guest, at a place, or under the owner.</summary>
    /// <param name="isOwnerDeadNotDestroy">Whether it stays when its owner is gone.</param>
    public void LayDamageField(
        int damageFieldId, BattleObject? owner, BattleObject? guest, Vector2? place, bool isOwnerDeadNotDestroy)
    {
        if (battle.Setup.Tables.DamageFieldTable.GetData(damageFieldId) is not { } row) return;

        var group = GetGroup(owner, (TalentDefine.RangeType)row.range);
        if (group == eBattleObjectType.None) return;

        var field = CreateDamageField(row, CreateHit(owner, guest, row), group, isOwnerDeadNotDestroy);
        field.AfterSetup(guest?.GetPosition() ?? place ?? owner?.GetPosition()
            ?? battle.MapManager.ConvertOriginalPosToOperatePos(new(row.posX, row.posY)));
        if (owner is not null) field.SetAttackData(CreateAttackData(owner, row));
        AddDamageField(field);
    }

    /// <summary>
    /// Creates an area that isn't placed yet. Change its settings, and then call <see cref="DamageField.AfterSetup"/>
    /// and <see cref="AddDamageField"/>.
    /// </summary>
    /// <param name="hit">The hit for everybody on it, without a target.</param>
    /// <param name="targetGroup">The side to which it belongs: it hits the other side, or heals this one. <see
    /// cref="eBattleObjectType.Character"/> is for an area that affects everybody.</param>
    /// <param name="isOwnerDeadNotDestroy">Whether it stays when its owner is gone.</param>
    public DamageField CreateDamageField(
        cDamageFieldData row, DamageCalculator hit, eBattleObjectType targetGroup, bool isOwnerDeadNotDestroy) =>
        new(battle, row, hit, targetGroup, isOwnerDeadNotDestroy);

    public void AddDamageField(DamageField field) => m_damageFields.Add(field);

    /// <summary>The side to which an area belongs. It hits the other one.</summary>
    static eBattleObjectType GetGroup(BattleObject? owner, TalentDefine.RangeType range) => range switch
    {
        TalentDefine.RangeType.FriendAll => eBattleObjectType.Enemy,
        TalentDefine.RangeType.EnemyAll => eBattleObjectType.Player,
        TalentDefine.RangeType.All => eBattleObjectType.Character,
        _ => owner?.ObjectType ?? eBattleObjectType.None,
    };

    static DamageCalculator CreateHit(BattleObject? owner, BattleObject? guest, cDamageFieldData row)
    {
        var hit = new DamageCalculator(owner, guest);
        if (row.damageFixed > 0) hit.SetPower(row.damageFixed);
        else if (row.damageRate > 0 && owner is not null) hit.SetPower(owner.Power * row.damageRate / 100);
        return hit;
    }

    static AttackData CreateAttackData(BattleObject owner, cDamageFieldData row)
    {
        var attackData = new AttackData(owner, null);
        attackData.SetAttackerGroup(owner.ObjectType);
        attackData.SetTargetType((eEngageType)row.targetType);
        attackData.SetSortConfig(row.sortConfig);
        return attackData;
    }
}
