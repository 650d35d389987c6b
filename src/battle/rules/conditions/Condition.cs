namespace kvo.battle;

/// <summary>Decides one kind of condition.</summary>
delegate bool ConditionTest(in Condition condition, in ConditionSubject subject);

/// <summary>One line of a condition, prepared so that it can be checked in every step.</summary>
readonly record struct Condition
{
    enum Comparison : byte
    {
        Equal,
        Greater,
        GreaterOrEqual,
        Less,
        LessOrEqual,
        Multiple,
    }

    readonly ConditionTest m_test;
    readonly Comparison m_comparison;
    readonly bool m_isInverted;

    /// <summary>
    /// The circle on which the unit in question stands; 0 for the unit that is asked about, negative for none.
    /// </summary>
    readonly int m_pointId;

    public Condition(cAbilityTrigger row)
    {
        Type = (eTalentCondType)row.type;
        Numbers = row.num;
        Group = GetDistinctionNumber(row);
        m_test = ConditionTests.Of(Type);
        m_isInverted = Has(row, cAbilityTrigger.OptionType.Inversion);
        m_comparison = Has(row, cAbilityTrigger.OptionType.Greater) ? Comparison.Greater
            : Has(row, cAbilityTrigger.OptionType.GreaterOrEqual) ? Comparison.GreaterOrEqual
            : Has(row, cAbilityTrigger.OptionType.Less) ? Comparison.Less
            : Has(row, cAbilityTrigger.OptionType.LessOrEqual) ? Comparison.LessOrEqual
            : Has(row, cAbilityTrigger.OptionType.Mod) ? Comparison.Multiple
            : Comparison.Equal;
        m_pointId = (eConditionTarget)row.target switch
        {
            eConditionTarget.Default => 0,
            eConditionTarget.SummonPoint when row.targetNum is [> 0 and var id, ..] => id,
            _ => -1,
        };
    }

    public eTalentCondType Type { get; }

    /// <summary>The numbers to compare with. One of them has to match.</summary>
    public List<int> Numbers { get; }

    /// <summary>Of several lines in the same group, one has to be true. -1 for a line without a group.</summary>
    public int Group { get; }

    // Hot: every talent of everybody, in every step.
    public bool Holds(in ConditionSubject subject) =>
        m_pointId == 0 ? m_test(this, subject) : m_test(this, WhoStandsThere(subject));

    /// <summary>Compares with a fact. If the first number is 0, the opposite is meant.</summary>
    public bool Is(bool fact) => fact == (Numbers is not [0, ..]) != m_isInverted;

    /// <summary>Whether one of the line's numbers matches.</summary>
    public bool Fits(int value) => FitsOne(value) != m_isInverted;

    /// <summary>Whether one of the line's numbers matches one of these.</summary>
    public bool FitsAny(IReadOnlyList<int> values)
    {
        bool found = false;
        for (int i = 0; i < values.Count; i++) found |= FitsOne(values[i]);
        return found != m_isInverted;
    }

    bool FitsOne(int value)
    {
        for (int i = 0; i < Numbers.Count; i++)
            if (Compare(value, Numbers[i])) return true;
        return false;
    }

    bool Compare(int value, int number) => m_comparison switch
    {
        Comparison.Greater => value > number,
        Comparison.GreaterOrEqual => value >= number,
        Comparison.Less => value < number,
        Comparison.LessOrEqual => value <= number,
        Comparison.Multiple => value != 0 && number != 0 && value % number == 0,
        _ => value == number,
    };

    /// <summary>The unit on the line's circle; none while it is on its way to another one.</summary>
    ConditionSubject WhoStandsThere(in ConditionSubject subject)
    {
        var unit = m_pointId < 0
            ? null : subject.Battle?.SummonPointManager.GetSummonPoint(m_pointId)?.GetSummonCharacter();
        if (unit is { IsMovingOrMoveStandby: true }) unit = null;
        return subject with { Target = unit, Data = unit?.Data };
    }

    static int GetDistinctionNumber(cAbilityTrigger row)
    {
        string mark = cAbilityTrigger.OptionTypeStringDictionary[cAbilityTrigger.OptionType.Or];
        foreach (string option in row.option)
            if (option.Contains(mark)) return int.Parse(option.Replace(mark, ""));
        return -1;
    }

    static bool Has(cAbilityTrigger row, cAbilityTrigger.OptionType option) =>
        row.option.Contains(cAbilityTrigger.OptionTypeStringDictionary[option]);
}
