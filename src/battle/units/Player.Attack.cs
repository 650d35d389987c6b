namespace kvo.battle;

/// <summary>The enemies that a unit blocks, and how it waits and attacks.</summary>
public sealed partial class Player
{
    /// <summary>Percent of attacks with a voice.</summary>
    const int AttackVoicePercent = 20;

    public override RangeData BlockRangeData { get; } = RangeData.Create(battle, eRangeShape.Circle);

    protected override void StartAttack()
    {
        base.StartAttack();
        // This number is used even if nobody listens, so that the following ones are always the same.
        if (Battle.Random.Range(0, 100) < AttackVoicePercent) PlayVoice(eVoiceType.Attack);
    }

    protected override void LateActSetPosition()
    {
        base.LateActSetPosition();
        BlockRangeData.SetCenterPosition(GetPosition());
    }

    protected override string GetSkeletonAnimName(CharacterState.Type state) => state switch
    {
        CharacterState.Type.Wait => GetWaitAnimName(),
        CharacterState.Type.Attacking or CharacterState.Type.Revival => GetAttackAnimName(GetAttackMotion()),
        _ => base.GetSkeletonAnimName(state),
    };

    // Hot: everybody who moves, in every step.
    string GetWaitAnimName()
    {
        const string Wait = "wait", Block = "wait_b", Skill = "skill_wait", SkillBlock = "skill_wait_b";

        if (IsSkillActivated && IsBlocking && InGameObjectData.IsEnableAnimation(SkillBlock)) return SkillBlock;
        if (IsSkillActivated) return InGameObjectData.IsEnableAnimation(Skill) ? Skill : Wait;
        return IsBlocking && InGameObjectData.IsEnableAnimation(Block) ? Block : Wait;
    }

    AttackMotion GetAttackMotion()
    {
        if (m_extraMotionId > 0) return GetExtraMotion(m_extraMotionId);
        if (IsMovingBetweenPoints && IsShootingOnTheMove)
            return IsSkillActivated ? AttackMotion.SkillMove : AttackMotion.Move;
        if (IsSkillActivated) return IsBlocking ? AttackMotion.SkillBlock : AttackMotion.SkillNormal;
        return IsBlocking ? AttackMotion.Block : AttackMotion.Normal;
    }

    void SetupBlock()
    {
        BlockRangeData.SetRange(PlayerData.BlockRange);
        AttackData.SetSelectBlockTargetFunction(CanBlock);
    }

    /// <summary>
    /// Whether the unit can block an enemy. Some attackers pass units that can't block several at once. On circles for
    /// shooters, shooters block nobody, and units that can stand anywhere only block those who shoot or heal.
    /// </summary>
    bool CanBlock(BattleObject target)
    {
        if (target is not Enemy enemy) return false;

        bool isAttacker = enemy.HitType.IsAttack();
        if (isAttacker && AttackData.BlockNum < enemy.NeedBlockNum) return false;
        if (SummonPoint?.SummonPointType != eSummonPointType.Far) return true;

        bool isNearFighter = isAttacker && enemy.AttackData.AttackType == AttackData.DirectAttack;
        return isNearFighter
            ? PlayerData.BlockNum < 1 || PlayerData.SummonType is not (eSummonPointType.Far or eSummonPointType.All)
            : PlayerData.SummonType != eSummonPointType.Far;
    }
}
