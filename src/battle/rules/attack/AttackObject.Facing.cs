namespace kvo.battle;

/// <summary>Turns an attacker towards its target.</summary>
public abstract partial class AttackObject
{
    public enum AttackDirectionType
    {
        Front = 0,
        Top = 1,
        Bottom = 2,
    }

    protected void LookAtAttackTarget()
    {
        if (AttackData.LockTarget is { } target) LookAt(target);
    }

    protected void LookAtBlockTarget()
    {
        if (AttackData.BlockCharacter is { } blocked) LookAt(blocked);
    }

    /// <summary>The direction of the attack motion, relative to the direction in which the attacker looks.</summary>
    protected AttackDirectionType GetTargetAttackDirectionType()
    {
        const float SteepDegrees = 35f, DegreesPerRadian = 57.29578f;

        var way = AttackData.GetTargetPos() - GetPosition();
        float degrees = StableMath.Atan2(way.Y, MathF.Abs(way.X)) * DegreesPerRadian;
        return degrees >= SteepDegrees ? AttackDirectionType.Top
            : degrees <= -SteepDegrees ? AttackDirectionType.Bottom
            : AttackDirectionType.Front;
    }

    void LookAt(BattleObject target) => SetLookAtRight(target.GetPosition().X >= GetPosition().X);
}
