/*
 * Chooses which animation a figure plays for each kind of attack. SetupAttackMotion fills
 * m_attackMotions slot by slot: first from the motion table, then with the figure's own animation
 * of a fixed name, last with the motion of a simpler attack. It must run before GetAttackAnimName,
 * which reads those slots and dereferences the one for Normal.
 */
namespace kvo.battle;

/// <summary>The attack motions of a character. Motions that its figure lacks are replaced by others.</summary>
public abstract partial class Character
{
    /// <summary>
    /// The values are indexes into m_attackMotions, and SetupAttackMotion walks them in ascending
    /// order, so they must stay without gaps, with Extra6 last.
    /// </summary>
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

    /// <summary>
    /// Must match the run from Extra1 to Extra6, because GetExtraMotion calculates with it: 6 gives
    /// 8 + 5 = 13, the last slot, while 7 gives Normal.
    /// </summary>
    const int ExtraMotions = 6;
    const string Attack = "attack";
    const string AttackBlock = "attack_b";
    const string SkillAttack = "skill_attack";
    const string SkillAttackBlock = "skill_attack_b";

    /// <summary>By <see cref="AttackMotion"/>; null for motions that it lacks.</summary>
    readonly cMotionData?[] m_attackMotions = new cMotionData?[(int)AttackMotion.Extra6 + 1];

    /// <summary>Collects the motions that can hit somebody.</summary>
    List<cMotionData> SetupAttackMotion()
    {
        List<cMotionData> motions = [];
        for (var motion = AttackMotion.Normal; motion <= AttackMotion.Extra6; motion++)
        {
            var row = Data.Tables.MotionTable.GetData(GetMotionId(motion));
            // A figure without a skeleton takes the table's row without a check for the animation.
            if (row is not null
                && (InGameObjectData.IsEnableAnimation(row.motionName) || !InGameObjectData.IsSkeletonObject))
            {
                motions.Add(row);
            }
            else if (motion == AttackMotion.Normal || InGameObjectData.IsEnableAnimation(GetDefaultName(motion)))
            {
                // Normal gets this entry even if the figure lacks the animation, so its slot is
                // never null afterwards.
                row = new cMotionData { motionName = GetDefaultName(motion) };
                motions.Add(row);
            }
            else if (GetReplacement(motion) is { } replacement)
            {
                // Not added to the list, which already holds this row from an earlier pass.
                row = m_attackMotions[(int)replacement];
            }
            m_attackMotions[(int)motion] = row;
        }
        return motions;
    }

    /// <summary>The extra motion with this number, from 1 to 6. Later attacks in a row use the usual motion.</summary>
    protected static AttackMotion GetExtraMotion(int extraMotionId) =>
        extraMotionId <= ExtraMotions ? AttackMotion.Extra1 + (extraMotionId - 1) : AttackMotion.Normal;

    /// <summary>
    /// Only the plain "attack" is aimed. A target at the Top gives the name in the NormalTop slot,
    /// or still "attack" if that slot is null.
    /// </summary>
    protected string GetAttackAnimName(AttackMotion motion)
    {
        string name = (m_attackMotions[(int)motion] ?? m_attackMotions[(int)AttackMotion.Normal]!).motionName;
        if (name != Attack) return name;

        var aimed = GetTargetAttackDirectionType() switch
        {
            AttackDirectionType.Top => m_attackMotions[(int)AttackMotion.NormalTop],
            AttackDirectionType.Bottom => m_attackMotions[(int)AttackMotion.NormalBottom],
            _ => null,
        };
        return aimed?.motionName ?? name;
    }

    /// <summary>
    /// Move, SkillMove, NormalTop and NormalBottom share the id of Normal, and all extra motions
    /// share one id. A usable row therefore wins over their default names.
    /// </summary>
    int GetMotionId(AttackMotion motion) => motion switch
    {
        AttackMotion.Block => Data.AttackMotionBlock,
        AttackMotion.SkillNormal => Data.AttackSkillMotion,
        AttackMotion.SkillBlock => Data.AttackSkillMotionBlock,
        >= AttackMotion.Extra1 => Data.AttackExtraMotion,
        _ => Data.AttackMotion,
    };

    static string GetDefaultName(AttackMotion motion) => motion switch
    {
        AttackMotion.Block => AttackBlock,
        AttackMotion.SkillNormal => SkillAttack,
        AttackMotion.SkillBlock => SkillAttackBlock,
        AttackMotion.Move => "move_attack",
        AttackMotion.SkillMove => "move_skill_attack",
        AttackMotion.NormalTop => "attack_top",
        AttackMotion.NormalBottom => "attack_bottom",
        AttackMotion.Extra1 => "sp_attack1",
        AttackMotion.Extra2 => "sp_attack2",
        AttackMotion.Extra3 => "sp_attack3",
        AttackMotion.Extra4 => "sp_attack4",
        AttackMotion.Extra5 => "sp_attack5",
        AttackMotion.Extra6 => "sp_attack6",
        _ => Attack,
    };

    /// <summary>
    /// A replacement must have a lower value than its motion, since its slot has to be filled
    /// already. SkillBlock takes what SkillNormal holds, which may itself come from Normal.
    /// </summary>
    static AttackMotion? GetReplacement(AttackMotion motion) => motion switch
    {
        AttackMotion.Block or AttackMotion.SkillNormal => AttackMotion.Normal,
        AttackMotion.SkillBlock => AttackMotion.SkillNormal,
        _ => null,
    };
}
