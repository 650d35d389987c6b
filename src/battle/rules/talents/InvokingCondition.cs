/*
 * Tests a character's record against a list of conditions, without a battle. Check sorts the
 * conditions into groups and asks Holds about each one until its group has passed; the result is
 * true if every group seen has passed, so an empty list is true.
 */
namespace kvo.battle;

/// <summary>
/// Conditions that must all hold; of those with a common group, one. Here stands what a character's record answers. What only
/// the field knows never holds for a record alone.
/// </summary>
public sealed partial class InvokingCondition(IEnumerable<cAbilityTrigger> conditions)
{
    readonly cAbilityTrigger[] m_data = [.. conditions];

    public bool Check(CharacterDataBase? character)
    {
        var seen = new HashSet<int>();
        var passed = new HashSet<int>();
        foreach (var condition in m_data)
        {
            int group = condition.GetDistinctionNumber();
            // A negative number means no common group, so the condition gets a key of its own: -1
            // if no group was seen yet, -3 after two. The keys can't repeat, because each one
            // makes seen grow.
            if (group < 0) group = -seen.Count - 1;
            if (passed.Contains(group)) continue;

            seen.Add(group);
            // A condition for another target than the default gets no character, so only the types
            // that Holds accepts without one can pass.
            if (Holds(condition, condition.target == (int)eConditionTarget.Default ? character : null)) passed.Add(group);
        }
        return seen.Count == passed.Count;
    }

    static bool Holds(cAbilityTrigger condition, CharacterDataBase? character)
    {
        var type = (eTalentCondType)condition.type;
        // These say nothing about the character, so they must come before the null check.
        // GetGiveIndex reads the number of GiveTalent, and IsLimitReached compares limits
        // separately.
        if (type is eTalentCondType.GiveTalent or eTalentCondType.SkillTalent or eTalentCondType.Limit) return true;
        if (character == null) return false;

        // Where PlayerData is needed, another kind of record fails before the condition's own
        // numbers are compared.
        return type switch
        {
            eTalentCondType.IsSummonNear => condition.CheckBoolean(character.SummonType == eSummonPointType.Near),
            eTalentCondType.IsSummonFar => condition.CheckBoolean(character.SummonType == eSummonPointType.Far),
            eTalentCondType.IsSummonAll => condition.CheckBoolean(character.SummonType == eSummonPointType.All),
            eTalentCondType.IsFly => condition.CheckBoolean(character.MoveType == CharacterType.Move.Fly),
            eTalentCondType.IsGround => condition.CheckBoolean(character.MoveType == CharacterType.Move.Ground),
            eTalentCondType.IsAwakingCompleted => character is PlayerData unit && condition.CheckBoolean(unit.IsAwakingCompleted),
            eTalentCondType.Move => condition.CheckNumbers((int)character.MoveType),
            eTalentCondType.Attribute => condition.CheckNumbers(character.Attribute.Id),
            eTalentCondType.Rarity => condition.CheckNumbers(character.Rarity),
            eTalentCondType.Tribe => condition.CheckNumbers(character.MainTribe),
            eTalentCondType.Gender => condition.CheckNumbers((int)character.Gender),
            eTalentCondType.JobSystemId => character is PlayerData unit && condition.CheckNumbers(unit.JobSystemId),
            eTalentCondType.JobId => condition.CheckNumbers(character.ClassId),
            eTalentCondType.CharaId => condition.CheckNumbers(character.Id),
            _ => false,
        };
    }
}
