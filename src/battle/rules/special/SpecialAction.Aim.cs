namespace kvo.battle;

/// <summary>The target of a special action.</summary>
public sealed partial class SpecialAction
{
    BattleObject? m_target;
    Vector2 m_targetPosition;

    static bool IsAimed(cSpecialActionData row) =>
        (eSpecialActionType)row.type is eSpecialActionType.AttackTarget or eSpecialActionType.AttackTargetPoint;

    /// <summary>Finds the target. False when there is none; the motion fires nothing then.</summary>
    bool Aim(Character owner, cSpecialActionData row)
    {
        switch ((eSpecialActionType)row.type)
        {
            case eSpecialActionType.AttackTarget or eSpecialActionType.AttackTargetPoint:
                if (FindTarget(owner, row) is not { } target) return false;

                m_targetPosition = target.GetPosition();
                if (row.type == (int)eSpecialActionType.AttackTarget) m_target = target;
                LookAtTarget(owner);
                break;
            case eSpecialActionType.AttackAreaDirection:
                m_targetPosition = SpecialAttack.GetPlaceBeside(owner, row.posX, row.posY);
                break;
            case eSpecialActionType.AttackAreaPoint:
                m_targetPosition = FieldObject.FromPixels(row.posX, row.posY);
                break;
        }
        return true;
    }

    /// <summary>The first possible target, in the order of the action or of its owner's attacks.</summary>
    static BattleObject? FindTarget(Character owner, cSpecialActionData row)
    {
        var candidates = SelectTargetGroup(owner, row, owner.Battle.CollisionManager.GetTargetableBattleObjectsAll());
        var order = row.sortConfig == 0 ? owner.AttackData : CreateAttackData(owner, row);
        return owner.Battle.SortConfigManager.SortTargetList(order, candidates).FirstOrDefault();
    }

    /// <summary>The possible targets: the own side for healing, otherwise visible enemies.</summary>
    static IEnumerable<BattleObject> SelectTargetGroup(
        Character owner, cSpecialActionData row, IEnumerable<BattleObject> objects)
    {
        bool isHeal = row.hitType == (int)eDamageCalcType.Heal;
        var group = isHeal ? owner.ObjectType : owner.ObjectType.GetOpponentGroup();
        return objects.Where(target => target.ObjectType.IsFriend(group) && (isHeal || !target.IsCovert));
    }

    static AttackData CreateAttackData(Character owner, cSpecialActionData row)
    {
        var attack = owner.AttackData.Clone();
        attack.SetSortConfig(row.sortConfig);
        return attack;
    }

    /// <summary>
    /// Follows the target. If it can no longer be attacked, the last place where it was seen counts.
    /// </summary>
    void TrackTarget()
    {
        if (m_target is { } target)
        {
            m_targetPosition = target.GetPosition();
            if (!target.IsTargetable) m_target = null;
        }
        MoveOmens();
    }

    void LookAtTarget(Character owner) =>
        owner.SetLookAtRight((m_target?.GetPosition() ?? m_targetPosition).X >= owner.GetPosition().X);

    /// <summary>Rotates a place around the owner.</summary>
    static Vector2 Turn(Vector2 place, Character owner, int degrees)
    {
        var center = owner.GetPosition();
        float x = place.X - center.X;
        float y = place.Y - center.Y;
        float radians = degrees * (MathF.PI / 180f);
        float sin = StableMath.Sin(radians);
        float cos = StableMath.Cos(radians);
        return new(center.X + (x * cos - y * sin), center.Y + (x * sin + y * cos));
    }

    /// <summary>The rotation, mirrored if its owner is.</summary>
    static int GetRotation(Character owner, cSpecialActionData row) =>
        owner.IsLookAtRight ? row.rotation : -row.rotation;
}
