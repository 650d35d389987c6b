using System.Globalization;

namespace kvo.battle;

/// <summary>How one kind of condition is decided.</summary>
delegate bool ConditionTest(in Condition condition, in ConditionSubject subject);

/// <summary>One line of a condition, read once and ready to be asked in every step.</summary>
readonly struct Condition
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

    /// <summary>The circle whose unit it looks at; 0 for the one that it is asked about, below for nobody.</summary>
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

    /// <summary>What it compares with; they are alternatives.</summary>
    public List<int> Numbers { get; }

    /// <summary>Lines of one group are alternatives; -1 stands alone.</summary>
    public int Group { get; }

    // Hot: for every talent of everybody, in every step.
    public bool Holds(in ConditionSubject subject) =>
        m_pointId == 0 ? m_test(this, subject) : m_test(this, WhoStandsThere(subject));

    /// <summary>A first number of 0 asks for the opposite.</summary>
    public bool Is(bool fact) => fact == (Numbers is not [0, ..]) != m_isInverted;

    /// <summary>Whether one of its numbers fits.</summary>
    public bool Fits(int value) => FitsOne(value) != m_isInverted;

    /// <summary>Whether one of its numbers fits one of these.</summary>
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

    /// <summary>Nobody, while he is on his way to another circle.</summary>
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
            if (option.Contains(mark)) return int.Parse(option.Replace(mark, ""), CultureInfo.InvariantCulture);
        return -1;
    }

    static bool Has(cAbilityTrigger row, cAbilityTrigger.OptionType option) =>
        row.option.Contains(cAbilityTrigger.OptionTypeStringDictionary[option]);
}
