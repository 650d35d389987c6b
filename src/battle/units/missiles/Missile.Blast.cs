namespace kvo.battle;

/// <summary>What it does where it lands.</summary>
public abstract partial class Missile
{
    readonly eBattleObjectType m_attackerGroup;
    BattleObject? m_attacker;

    /// <summary>For whom it was shot at, and for those around him. Null for one that is only seen.</summary>
    protected DamageCalculator? m_landHit;
    DamageCalculator? m_blastHit;

    AttackData? m_attackData;
    IReadOnlyList<BattleObject> m_excluded = [];
    int m_targetNum;
    int m_blastAngle;

    /// <summary>In whose order its blast hits.</summary>
    public void SetAttackData(AttackData? attackData) => m_attackData = attackData;

    /// <summary>Whom its blast spares.</summary>
    public void SetExcludeObjects(IReadOnlyList<BattleObject> objects) => m_excluded = objects;

    /// <summary>So many are hit at most, the target included; 0 for all.</summary>
    public void SetTargetNum(int count) => m_targetNum = count;

    /// <summary>Turns its blast by so many degrees more.</summary>
    public void SetBlastAngle(int degrees) => m_blastAngle = degrees;

    internal void Load(DamageCalculator hit)
    {
        m_attacker = hit.Attacker;
        m_landHit = CopyHit(hit, LandEffect, Row.landHitType);
        m_blastHit = CopyHit(hit, Row.blastEffect, Row.blastHitType);
    }

    /// <summary>What whom it hits shows.</summary>
    protected virtual int LandEffect => Row.landEffect;

    /// <summary>Whom its blast is for: enemies, or friends if it heals.</summary>
    protected eBattleObjectType BlastGroup => Row.blastHitType.IsHealing() ? m_attackerGroup : m_attackerGroup.GetOpponentGroup();

    protected void LandingBlast()
    {
        if (Row.blastShape == eRangeShape.None || m_blastHit is null) return;

        var range = RangeData.CreateShapeRange(m_battle, Row.blastShape, Row.blastRange, Row.blastBreadth, m_blastAngle + Row.blastRotate);
        range.SetCenterPosition(m_targetFootPos);
        var order = m_battle.SortConfigManager;
        var targets = order.Rent();
        targets.AddRange(m_battle.CollisionManager.GetInRangeGroupTarget(BlastGroup, range));
        order.Sort(m_attackData, targets);

        int left = m_targetNum < 1 ? int.MaxValue : m_target is null ? m_targetNum : m_targetNum - 1;
        for (int i = 0; i < targets.Count && left > 0; i++)
        {
            if (targets[i] == m_target || m_excluded.Contains(targets[i])) continue;

            m_battle.DamageCalcManager.Add(m_blastHit.AddBlocker(targets[i]));
            left--;
        }
        order.Return(targets);
    }

    /// <summary>The ground burns, and goes on when whoever shot is gone.</summary>
    protected void CreateDamageFields()
    {
        foreach (int id in Row.damageField)
            if (id > 0) m_battle.DamageFieldManager.LayDamageField(id, m_attacker, m_target, m_targetFootPos, isOwnerDeadNotDestroy: true);
    }

    protected void PlayEffect(int effectId, Vector2 place)
    {
        if (effectId > 0) m_battle.Stage.Effect(effectId, null, place);
    }

    DamageCalculator CopyHit(DamageCalculator hit, int effectId, eDamageCalcType type)
    {
        var copy = hit.AddBlocker(null);
        copy.SetEffect(m_battle.Setup.Tables.EffectInfoTable.GetData(effectId));
        if (!hit.IsHitTypeChanged) copy.SetHitType(type);
        return copy;
    }
}
