namespace kvo.battle;

/// <summary>
/// Conditions that must all hold; of those with a common group, one. Talents have two of them, and others use them to
/// say whom they mean.
/// </summary>
public sealed class InvokingCondition
{
    const int MaxGroups = 64;

    /// <summary>
    /// Each with the bit of its group. They are rows of tables: how many there are is all that tells.
    /// </summary>
    [NotState]
    (Condition Condition, ulong Group)[] m_lines = [];

    ulong m_allGroups;
    bool m_isExclusive;
    BattleObject? m_ownerObject;
    CharacterDataBase? m_ownerCharacterData;

    public InvokingCondition() { }

    /// <param name="owner">Whom some of them compare with; null for somebody who isn't on the field.</param>
    public InvokingCondition(
        IEnumerable<cAbilityTrigger> rows, BattleObject? owner = null, CharacterDataBase? ownerData = null)
    {
        foreach (var row in rows) Add(row);
        SetOwnerData(owner, ownerData);
    }

    public void Add(cAbilityTrigger row) => Add(new Condition(row));

    public void Add(eTalentCondType type, int value) => Add(cAbilityTrigger.Create((int)type, value, null));

    public void AddRange(InvokingCondition other)
    {
        foreach (var (condition, _) in other.m_lines) Add(condition);
    }

    public void SetOwnerData(BattleObject? owner, CharacterDataBase? data) =>
        (m_ownerObject, m_ownerCharacterData) = (owner, data);

    /// <summary>
    /// Whether they hold, with all that follows: an exclusive one is taken from then on. Only the rules of the battle
    /// ask like this.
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

    /// <summary>Only looks: whoever shows something may ask as often as he likes.</summary>
    public bool Test(BattleObject target) => Test(target.Battle, target, target.Data);

    /// <summary>Outside battles, where only records answer.</summary>
    public bool Test(CharacterDataBase? data) => Test(null, null, data);

    // Hot: for every talent of everybody, in every step.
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

    /// <summary>The setting that one of them carries; -1 without it.</summary>
    public int GetNum(eTalentCondType type)
    {
        foreach (ref readonly var line in m_lines.AsSpan())
            if (line.Condition.Type == type && line.Condition.Numbers is [var number, ..]) return number;
        return -1;
    }

    /// <summary>Their holder has acted as often as it may.</summary>
    public bool IsLimitReached(int activateCount) =>
        GetNum(eTalentCondType.Limit) is > 0 and var limit && activateCount >= limit;

    /// <summary>
    /// They look at the owner of the talent, or at the guest, where they would look at the other one.
    /// </summary>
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
