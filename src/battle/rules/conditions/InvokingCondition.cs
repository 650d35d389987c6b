namespace kvo.battle;

/// <summary>
/// A set of conditions that all have to be true; within a group, one of them is enough. Talents have two such sets,
/// and other rules use them to choose fighters.
/// </summary>
public sealed class InvokingCondition
{
    const int MaxGroups = 64;

    /// <summary>Each condition with the bit of its group.</summary>
    [NotState]
    (Condition Condition, ulong Group)[] m_lines = [];

    ulong m_allGroups;
    bool m_isExclusive;
    BattleObject? m_ownerObject;
    CharacterDataBase? m_ownerCharacterData;

    public InvokingCondition() { }

    /// <param name="owner">The fighter with whom some of them compare; null for somebody who isn't on the
    /// field.</param>
    public InvokingCondition(
        IEnumerable<cAbilityTrigger> rows, BattleObject? owner = null, CharacterDataBase? ownerData = null)
    {
        foreach (var row in rows) Add(row);
        SetOwnerData(owner, ownerData);
    }

    public void Add(cAbilityTrigger row) => Add(new Condition(row));

    public void Add(eTalentCondType type, int value) => Add(cAbilityTrigger.Create((int)type, value, null));

    /// <summary>
    /// Adds the conditions of a talent. It can act any number of times, but its conditions are needed only once.
    /// </summary>
    public void AddRange(InvokingCondition other)
    {
        foreach (var (condition, _) in other.m_lines)
            if (!Array.Exists(m_lines, line => line.Condition == condition)) Add(condition);
    }

    public void SetOwnerData(BattleObject? owner, CharacterDataBase? data) =>
        (m_ownerObject, m_ownerCharacterData) = (owner, data);

    /// <summary>
    /// Whether the conditions are true. An exclusive one is used up by this, so only the rules of the battle may call
    /// it.
    /// </summary>
    public bool Check(BattleObject target) => Check(target.Battle, target, target.Data);

    /// <inheritdoc cref="Check(BattleObject)"/>
    /// <param name="target">Null for somebody who isn't on the field.</param>
    public bool Check(GameSystem battle, BattleObject? target, CharacterDataBase? data)
    {
        if (!Test(battle, target, data)) return false;

        if (m_isExclusive) ClaimExclusives(battle.Exclusives);
        return true;
    }

    /// <summary>
    /// Whether the conditions are true, without any consequences. It can be called at any time, for example to show
    /// something.
    /// </summary>
    public bool Test(BattleObject target) => Test(target.Battle, target, target.Data);

    /// <summary>Checks a record outside of battles.</summary>
    public bool Test(CharacterDataBase? data) => Test(null, null, data);

    // Hot: every talent of everybody, in every step.
    /// <inheritdoc cref="Test(BattleObject)"/>
    public bool Test(GameSystem? battle, BattleObject? target, CharacterDataBase? data)
    {
        if (m_allGroups == 0) return true;

        var subject = new ConditionSubject(battle, target, data, m_ownerObject, m_ownerCharacterData);
        ulong passed = 0;
        foreach (ref readonly var line in m_lines.AsSpan())
            if ((passed & line.Group) == 0 && line.Condition.Holds(subject)) passed |= line.Group;
        return passed == m_allGroups;
    }

    /// <summary>The setting in a condition of this kind; -1 if there is none.</summary>
    public int GetNum(eTalentCondType type)
    {
        foreach (ref readonly var line in m_lines.AsSpan())
            if (line.Condition.Type == type && line.Condition.Numbers is [var number, ..]) return number;
        return -1;
    }

    /// <summary>Whether the talent has acted as often as it may.</summary>
    public bool IsLimitReached(int activateCount) =>
        GetNum(eTalentCondType.Limit) is > 0 and var limit && activateCount >= limit;

    /// <summary>Whether the conditions explicitly ask about the owner of the talent, or about the guest.</summary>
    public bool HasOwnerCondition => GetNum(eTalentCondType.IsOwner) == 1;

    /// <inheritdoc cref="HasOwnerCondition"/>
    public bool HasGuestCondition => GetNum(eTalentCondType.IsOwner) == 0;

    void Add(in Condition condition)
    {
        ulong group = GetGroupOf(condition);
        m_lines = [.. m_lines, (condition, group)];
        m_allGroups |= group;
        m_isExclusive |= condition.Type == eTalentCondType.Exclusive;
    }

    ulong GetGroupOf(in Condition condition)
    {
        if (condition.Group >= 0)
            foreach (var line in m_lines)
                if (line.Condition.Group == condition.Group) return line.Group;

        int count = BitOperations.PopCount(m_allGroups);
        return count < MaxGroups
            ? 1ul << count
            : throw new InvalidOperationException($"A condition has more than {MaxGroups} lines that must all hold.");
    }

    void ClaimExclusives(ExclusiveClaims claims)
    {
        foreach (var (condition, _) in m_lines)
            if (condition is { Type: eTalentCondType.Exclusive, Numbers: [var key, var group, ..] })
                claims.Claim(key, group);
    }
}
