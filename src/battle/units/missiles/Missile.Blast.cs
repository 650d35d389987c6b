namespace kvo.battle;

/// <summary>The effects of a missile where it lands.</summary>
public abstract partial class Missile
{
    /// <summary>Created for the first blast and used again.</summary>
    [NotState] RangeData? m_blastArea;
    eBattleObjectType m_attackerGroup;
    BattleObject? m_attacker;

    /// <summary>The hit for its target and for those around it. Null for a missile that is only shown.</summary>
    protected DamageCalculator? m_landHit;
    DamageCalculator? m_blastHit;

    AttackData? m_attackData;
    IReadOnlyList<BattleObject> m_excluded = [];
    int m_targetNum;
    int m_blastAngle;

    /// <summary>The fighter who shot it; null if there is none.</summary>
    public BattleObject? Attacker => m_attacker;

    /// <summary>Sets the attack whose order of targets is used for the blast.</summary>
    public void SetAttackData(AttackData? attackData) => m_attackData = attackData;

    /// <summary>Sets those whom the blast spares.</summary>
    public void SetExcludeObjects(IReadOnlyList<BattleObject> objects) => m_excluded = objects;

    /// <summary>Sets the highest number of those who are hit, with the target; 0 for all.</summary>
    public void SetTargetNum(int count) => m_targetNum = count;

    /// <summary>Rotates the blast by this angle.</summary>
    public void SetBlastAngle(int degrees) => m_blastAngle = degrees;

    void Load(DamageCalculator? hit, eBattleObjectType attackerGroup)
    {
        m_attackerGroup = attackerGroup;
        m_attacker = hit?.Attacker;
        m_landHit = hit is null ? null : CopyHit(hit, LandEffect, Row.landHitType);
        m_blastHit = hit is null ? null : CopyHit(hit, Row.blastEffect, Row.blastHitType);
        hit?.Release();
        m_attackData = null;
        m_excluded = [];
        m_targetNum = 0;
        m_blastAngle = 0;
    }

    /// <summary>Called when the missile has ended.</summary>
    internal void Release()
    {
        m_landHit?.Release();
        m_blastHit?.Release();
        m_landHit = m_blastHit = null;
    }

    /// <summary>The effect on those who are hit.</summary>
    protected virtual int LandEffect => Row.landEffect;

    /// <summary>The side that the blast hits: enemies, or friends if it heals.</summary>
    protected eBattleObjectType BlastGroup =>
        Row.blastHitType.IsHealing() ? m_attackerGroup : m_attackerGroup.GetOpponentGroup();

    protected void LandingBlast()
    {
        if (Row.blastShape == eRangeShape.None || m_blastHit is null) return;

        var area = m_blastArea ??= new(battle);
        area.SetShapeRange(Row.blastShape, Row.blastRange, Row.blastBreadth, m_blastAngle + Row.blastRotate);
        area.SetCenterPosition(m_targetFootPos);
        var order = battle.SortConfigManager;
        var targets = order.Rent();
        battle.CollisionManager.GetInRangeGroupTarget(BlastGroup, area, targets);
        order.Sort(m_attackData, targets);

        int left = m_targetNum < 1 ? int.MaxValue : m_target is null ? m_targetNum : m_targetNum - 1;
        for (int i = 0; i < targets.Count && left > 0; i++)
        {
            if (targets[i] == m_target || m_excluded.Contains(targets[i])) continue;

            battle.DamageCalcManager.Add(m_blastHit.AddBlocker(targets[i]));
            left--;
        }
        order.Return(targets);
    }

    /// <summary>Creates burning areas. They stay when the shooter is gone.</summary>
    protected void CreateDamageFields()
    {
        var fields = battle.DamageFieldManager;
        foreach (int id in Row.damageField)
            if (id > 0) fields.LayDamageField(id, m_attacker, m_target, m_targetFootPos, isOwnerDeadNotDestroy: true);
    }

    protected void PlayEffect(int effectId, Vector2 place)
    {
        if (effectId > 0) battle.Stage.Effect(effectId, null, place, m_attacker);
    }

    DamageCalculator CopyHit(DamageCalculator hit, int effectId, eDamageCalcType type)
    {
        var copy = hit.AddBlocker(null);
        copy.SetEffect(battle.Setup.Tables.EffectInfoTable.GetData(effectId));
        if (!hit.IsHitTypeChanged) copy.SetHitType(type);
        return copy;
    }
}
