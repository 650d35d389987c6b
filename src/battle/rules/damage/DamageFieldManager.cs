namespace kvo.battle;

/// <summary>All ground of the battle that hits or heals. While the clock stands still, so does it.</summary>
public sealed class DamageFieldManager(GameSystem battle)
{
    readonly List<DamageField> m_damageFields = [];

    /// <summary>In the order in which they were laid down.</summary>
    public IReadOnlyList<DamageField> DamageFields => m_damageFields;

    public void Action()
    {
        for (int i = 0; i < m_damageFields.Count;)
        {
            // Whatever ended in its last step is gone in this one.
            if (m_damageFields[i].GetState() == DamageField.State.Lost)
            {
                m_damageFields[i].Release();
                m_damageFields.RemoveAt(i);
            }
            else m_damageFields[i++].Action();
        }
    }

    /// <summary>
    /// Lays one of the table down for somebody: at his guest's feet, at a place, or at his own feet.
    /// </summary>
    /// <param name="isOwnerDeadNotDestroy">It stays when its owner is gone.</param>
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
    /// Makes one that isn't laid down yet: after its settings, <see cref="DamageField.AfterSetup"/> and <see
    /// cref="AddDamageField"/>.
    /// </summary>
    /// <param name="hit">What it does to whoever stands on it, without anybody to hit.</param>
    /// <param name="targetGroup">
    /// Whose it is: it hits the other side, or heals this one. <see cref="eBattleObjectType.Character"/> stands for a
    /// field that takes everybody.
    /// </param>
    /// <param name="isOwnerDeadNotDestroy">It stays when its owner is gone.</param>
    public DamageField CreateDamageField(
        cDamageFieldData row, DamageCalculator hit, eBattleObjectType targetGroup, bool isOwnerDeadNotDestroy) =>
        new(battle, row, hit, targetGroup, isOwnerDeadNotDestroy);

    public void AddDamageField(DamageField field) => m_damageFields.Add(field);

    /// <summary>A field hits the side that it doesn't belong to.</summary>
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
