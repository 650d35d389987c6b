namespace kvo.battle;

/// <summary>What a character's record answers, so that they also hold outside battles.</summary>
static partial class ConditionTests
{
    static Dictionary<eTalentCondType, ConditionTest> Records() => new()
    {
        [eTalentCondType.IsSummonNear] = static (in c, in s) => s.Data is { } data && c.Is(data.SummonType == eSummonPointType.Near),
        [eTalentCondType.IsSummonFar] = static (in c, in s) => s.Data is { } data && c.Is(data.SummonType == eSummonPointType.Far),
        [eTalentCondType.IsSummonAll] = static (in c, in s) => s.Data is { } data && c.Is(data.SummonType == eSummonPointType.All),
        [eTalentCondType.IsFly] = static (in c, in s) => s.Data is { } data && c.Is(data.MoveType == CharacterType.Move.Fly),
        [eTalentCondType.IsGround] = static (in c, in s) => s.Data is { } data && c.Is(data.MoveType == CharacterType.Move.Ground),
        [eTalentCondType.IsAwakingCompleted] = static (in c, in s) => s.Data is PlayerData unit && c.Is(unit.IsAwakingCompleted),
        [eTalentCondType.Move] = static (in c, in s) => s.Data is { } data && c.Fits((int)data.MoveType),
        [eTalentCondType.Attribute] = static (in c, in s) => s.Data is { } data && c.Fits(data.Attribute.Id),
        [eTalentCondType.Rarity] = static (in c, in s) => s.Data is { } data && c.Fits(data.Rarity),
        [eTalentCondType.Tribe] = static (in c, in s) => s.Data is { } data && c.Fits(data.MainTribe),
        [eTalentCondType.Gender] = static (in c, in s) => s.Data is { } data && c.Fits((int)data.Gender),
        [eTalentCondType.JobSystemId] = static (in c, in s) => s.Data is PlayerData unit && c.Fits(unit.JobSystemId),
        [eTalentCondType.JobId] = static (in c, in s) => s.Data is { } data && c.Fits(data.ClassId),
        [eTalentCondType.CharaId] = static (in c, in s) => s.Data is { } data && c.Fits(data.Id),
        [eTalentCondType.RevivalCount] = static (in c, in s) => s.Target is { Data: var data } && c.Fits(data.Statistics.RevivalCount),
        [eTalentCondType.TotalAttackCount] = static (in c, in s) => s.Target is { Data: var data } && c.Fits(data.Statistics.AttackCount),
        [eTalentCondType.TotalSkillCount] = static (in c, in s) => s.Target is { Data: var data } && c.Fits(data.Statistics.SkillCount),
    };
}
