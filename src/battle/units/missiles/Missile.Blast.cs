namespace kvo.battle;

/// <summary>What it does where it lands.</summary>
public abstract partial class Missile
{
    /// <summary>Made for its first blast and used for all later ones.</summary>
    [NotState] RangeData? m_blastArea;
    eBattleObjectType m_attackerGroup;
    BattleObject? m_attacker;

    /// <summary>For whom it was shot at, and for those around him. Null for one that is only seen.</summary>
    protected DamageCalculator? m_landHit;
    DamageCalculator? m_blastHit;

    AttackData? m_attackData;
    IReadOnlyList<BattleObject> m_excluded = [];
    int m_targetNum;
    int m_blastAngle;

    /// <summary>Who shot it; null for one that nobody did.</summary>
    public BattleObject? Attacker => m_attacker;

    /// <summary>In whose order its blast hits.</summary>
    public void SetAttackData(AttackData? attackData) => m_attackData = attackData;

    /// <summary>Whom its blast spares.</summary>
    public void SetExcludeObjects(IReadOnlyList<BattleObject> objects) => m_excluded = objects;

    /// <summary>So many are hit at most, the target included; 0 for all.</summary>
    public void SetTargetNum(int count) => m_targetNum = count;

    /// <summary>Turns its blast by so many degrees more.</summary>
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

    /// <summary>It is gone.</summary>
    internal void Release()
    {
        m_landHit?.Release();
        m_blastHit?.Release();
        m_landHit = m_blastHit = null;
    }

    /// <summary>What whom it hits shows.</summary>
    protected virtual int LandEffect => Row.landEffect;

    /// <summary>Whom its blast is for: enemies, or friends if it heals.</summary>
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

    /// <summary>The ground burns, and goes on when whoever shot is gone.</summary>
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
