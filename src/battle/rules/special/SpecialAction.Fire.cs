/*
 * Turns the event of the main motion into missiles, a talent or an extra condition index. Allocate
 * registers Fire for that event once Aim has succeeded, and ActionWait and Action keep m_target
 * and m_targetPosition current. The attacks all end in Shoot, which builds a missile from
 * m_missile, the row's numbers and m_abilities. Shots at a place and beams also take the omens
 * away.
 */
namespace kvo.battle;

/// <summary>Fires the special action when its motion reaches the event.</summary>
public sealed partial class SpecialAction
{
    const string WeaponBone = "EF_weapon";

    /// <summary>The end of a beam on the left, outside of every small map.</summary>
    const float LaserEnd = -7.4f;

    void Fire(SkeletonEvent? skeletonEvent)
    {
        // Deallocate sets both to null, so an event that arrives after it does nothing.
        if (m_owner is not { } owner || m_data is not { } row) return;

        switch ((eSpecialActionType)row.type)
        {
            case eSpecialActionType.AttackTarget or eSpecialActionType.AttackTargetPoint:
                LookAtTarget(owner);
                FireAtPoint(owner, row, skeletonEvent);
                break;
            case eSpecialActionType.AttackAreaDirection or eSpecialActionType.AttackAreaPoint:
                FireAtPoint(owner, row, skeletonEvent);
                break;
            case eSpecialActionType.AttackRange:
                FireAtAll(owner, row, skeletonEvent, owner.GetTargetableBattleObjects());
                break;
            case eSpecialActionType.AttackAll:
                FireAtAll(owner, row, skeletonEvent, owner.Battle.CollisionManager.GetTargetableBattleObjectsAll());
                break;
            case eSpecialActionType.AttackLaser:
                FireLaser(owner, row);
                break;
            case eSpecialActionType.SummonSlave:
                RunTalent(owner, TalentDefine.Type.SummonSlave);
                break;
            case eSpecialActionType.ResurrectionSlave:
                RunTalent(owner, TalentDefine.Type.ResurrectionSlave);
                break;
            case eSpecialActionType.AddExtraConditionIndex:
                if (m_param is [int index, ..]) owner.AddExtraConditionIndex(index);
                break;
        }
    }

    /// <summary>Fires at a place, or at the fighter who stands there.</summary>
    void FireAtPoint(Character owner, cSpecialActionData row, SkeletonEvent? skeletonEvent)
    {
        // m_target is null for every type but AttackTarget, and for that one too once TrackTarget
        // finds it untargetable; the shot then goes to m_targetPosition.
        Shoot(owner, row, owner.GetShotPos(skeletonEvent), m_target, m_targetPosition);
        DeleteOmen();
    }

    /// <summary>
    /// Each object that SelectTargetGroup leaves gets its own missile, all from the same point. The
    /// default position is unused, since the target is never null here.
    /// </summary>
    void FireAtAll(
        Character owner, cSpecialActionData row, SkeletonEvent? skeletonEvent, IEnumerable<BattleObject> objects)
    {
        var shotPos = owner.GetShotPos(skeletonEvent);
        foreach (var target in SelectTargetGroup(owner, row, objects)) Shoot(owner, row, shotPos, target, default);
    }

    void FireLaser(Character owner, cSpecialActionData row)
    {
        // Start and end are raised alike, so the beam stays level.
        const float Lift = 0.2f;
        foreach (var place in GetShotPositions(owner, row))
            Shoot(owner, row, new(place.X, place.Y + Lift), target: null, new(LaserEnd, place.Y + Lift));

        // The motion may repeat, but the beam is fired only once.
        owner.ClearInGameObjectEventKeyframeActionList();
        DeleteOmen();
    }

    /// <summary>Shoots at a fighter, or at a place if there is none.</summary>
    void Shoot(Character owner, cSpecialActionData row, Vector2 shotPos, BattleObject? target, Vector2 targetPosition)
    {
        if (m_missile is not { } missileRow) return;

        var missiles = owner.Battle.MissileManager;
        var hit = CreateAssaultData(owner, row);
        var missile = target is null
            ? missiles.CreateMissile(missileRow, hit, shotPos, targetPosition, owner.ObjectType)
            : missiles.CreateMissile(missileRow, hit, shotPos, target, owner.ObjectType);
        missile.SetTargetNum(row.targetNum);
        if (row.rotation != 0) missile.SetBlastAngle(GetRotation(owner, row));
        if (row.sortConfig != 0) missile.SetAttackData(CreateAttackData(owner, row));
        missiles.AddMissile(missile);
    }

    DamageCalculator CreateAssaultData(Character owner, cSpecialActionData row)
    {
        var hit = new DamageCalculator(owner, null, m_abilities);
        // A fixed power wins over a rate. The rate is a percentage: an owner with power 500 and a
        // rate of 150 hits with 750. If neither is positive, the calculator's own power stays.
        if (row.attackFixed > 0) hit.SetPower(row.attackFixed);
        else if (row.attackRate > 0) hit.SetPower(owner.Power * row.attackRate / 100);
        if (row.hitType != 0) hit.SetHitType((eDamageCalcType)row.hitType);
        return hit;
    }

    /// <summary>
    /// Values below 1 mean the bone without a number; 2 means EF_weapon2. The bone's offset is
    /// scaled with the battle before it is added to the owner's position.
    /// </summary>
    static IEnumerable<Vector2> GetShotPositions(Character owner, cSpecialActionData row) =>
        row.shotPosFlag.Select(
            bone => owner.GetPosition()
            + owner.GetBonePosition(bone < 1 ? WeaponBone : $"{WeaponBone}{bone}") * owner.Battle.SizeRate);

    void RunTalent(Character owner, TalentDefine.Type type)
    {
        if (m_param is not [int param, ..]) return;

        // The executor isn't kept, so the effect must act within this call, which
        // RegistExeTalentData allows only for Activate.Instant.
        Talent.Create(type, Trigger.Passive, param)
            .RegistExeTalentData(new TalentExecutor(), Trigger.Passive, owner.Call());
    }
}
