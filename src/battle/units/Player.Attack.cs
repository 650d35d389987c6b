namespace kvo.battle;

/// <summary>Whom he holds up, and how he waits and strikes.</summary>
public sealed partial class Player
{
    /// <summary>Of a hundred blows so many are heard.</summary>
    const int AttackVoicePercent = 20;

    public override RangeData BlockRangeData { get; } = RangeData.Create(battle, eRangeShape.Circle);

    protected override void StartAttack()
    {
        base.StartAttack();
        // Drawn at each blow, also when nobody listens: the next draw is somebody else's luck.
        if (Battle.Random.Range(0, 100) < AttackVoicePercent) PlayVoice(eVoiceType.Attack);
    }

    protected override void LateActSetPosition()
    {
        base.LateActSetPosition();
        BlockRangeData.SetCenterPosition(GetPosition());
    }

    protected override void ClearColliderAction() => AttackData.ClearBlock();

    protected override string GetSkeletonAnimName(CharacterState.Type state) => state switch
    {
        CharacterState.Type.Wait => GetWaitAnimName(),
        CharacterState.Type.Attacking or CharacterState.Type.Revival => GetAttackAnimName(GetAttackMotion()),
        _ => base.GetSkeletonAnimName(state),
    };

    // Hot: whoever moves asks for it in every step.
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
    /// Somebody who needs more blockers than he has passes him. Where shooters stand, shooters hold up nobody, and
    /// those who can stand anywhere hold up only who fights from afar or heals.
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
