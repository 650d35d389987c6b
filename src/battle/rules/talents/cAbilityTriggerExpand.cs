/*
 * Tests one trigger row against facts the caller supplies: the row's option strings choose the
 * comparison and may invert the outcome, and its numbers are the operands.
 */
using System.Globalization;

namespace kvo.battle;

/// <summary>How a condition compares. Its numbers are alternatives.</summary>
public static class cAbilityTriggerExpand
{
    const string Group = "|";

    /// <summary>Conditions of one group are alternatives; -1 stands alone.</summary>
    public static int GetDistinctionNumber(this cAbilityTrigger trigger)
    {
        // The first option containing the bar decides, so "|2" gives 2; a remainder that isn't an
        // integer makes the parse throw.
        foreach (string option in trigger.option)
            if (option.Contains(Group)) return int.Parse(option.Replace(Group, ""), CultureInfo.InvariantCulture);
        return -1;
    }

    public static bool CheckOption(this cAbilityTrigger trigger, cAbilityTrigger.OptionType option) =>
        trigger.option.Contains(cAbilityTrigger.OptionTypeStringDictionary[option]);

    /// <summary>0 asks for the opposite.</summary>
    public static bool CheckBoolean(this cAbilityTrigger trigger, bool fact) =>
        (fact == (trigger.num is not [0, ..])) != trigger.CheckOption(cAbilityTrigger.OptionType.Inversion);

    public static bool CheckNumbers(this cAbilityTrigger trigger, params ReadOnlySpan<int> values)
    {
        bool found = false;
        foreach (int value in values)
            foreach (int number in trigger.num) found |= trigger.Compare(value, number);
        // Inversion applies to the combined outcome, not to each pair: with numbers 1 and 2, value
        // 2 fails when inverted. Without values or numbers nothing is found, so only an inverted
        // row passes.
        return found != trigger.CheckOption(cAbilityTrigger.OptionType.Inversion);
    }

    static bool Compare(this cAbilityTrigger trigger, int value, int number)
    {
        // The order matters if a row carries several comparisons: the first one tested wins.
        if (trigger.CheckOption(cAbilityTrigger.OptionType.Greater)) return value > number;
        if (trigger.CheckOption(cAbilityTrigger.OptionType.GreaterOrEqual)) return value >= number;
        if (trigger.CheckOption(cAbilityTrigger.OptionType.Less)) return value < number;
        if (trigger.CheckOption(cAbilityTrigger.OptionType.LessOrEqual)) return value <= number;
        // Testing number for zero first avoids a division by zero. Value 0 never matches; with
        // number 3, 6 does and 7 doesn't.
        if (trigger.CheckOption(cAbilityTrigger.OptionType.Mod)) return value != 0 && number != 0 && value % number == 0;
        return value == number;
    }
}
