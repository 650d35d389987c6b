namespace kvo.battle;

/// <summary>The cycle of an attack: waiting for it, striking, perhaps once more, and waiting again.</summary>
public abstract partial class Character
{
    /// <summary>Makes him attack at once.</summary>
    /// <param name="extraMotionId">1 to 6 for one of his further attack motions, -1 for the ordinary one.</param>
    /// <param name="isOnceSkill">His skill ends with the attack.</param>
    /// <param name="isActual">False: he strikes at nobody, and talents decide what comes of it.</param>
    public void CallAttack(int extraMotionId, bool isOnceSkill, bool isActual) => throw new NotImplementedException();

    /// <summary>Begins another attack motion in place of the one he is in.</summary>
    public void ChangeExtraMotion(int extraMotionId) => throw new NotImplementedException();

    protected string GetAttackAnimName(AttackMotion motion) => throw new NotImplementedException();

    /// <summary>The further attack motion he is in; -1 for none.</summary>
    protected int ExtraMotionId => throw new NotImplementedException();

    public enum AttackMotion
    {
        Normal = 0,
        Block = 1,
        SkillNormal = 2,
        SkillBlock = 3,
        Move = 4,
        SkillMove = 5,
        NormalTop = 6,
        NormalBottom = 7,
        Extra1 = 8,
        Extra2 = 9,
        Extra3 = 10,
        Extra4 = 11,
        Extra5 = 12,
        Extra6 = 13,
    }
}
