namespace kvo.database;

/// <summary>One condition: its kind, the numbers to compare with, and how they are compared.</summary>
public sealed class cAbilityTrigger
{
    public enum OptionType
    {
        None = 0,
        Inversion = 1,
        Greater = 2,
        GreaterOrEqual = 3,
        Less = 4,
        LessOrEqual = 5,
        Or = 6,
        Mod = 7,
        Max = 8,
    }

    /// <summary>The options as they are written in the data.</summary>
    public static readonly IReadOnlyDictionary<OptionType, string> OptionTypeStringDictionary =
        new Dictionary<OptionType, string>
        {
            [OptionType.Inversion] = "!",
            [OptionType.Greater] = ">",
            [OptionType.GreaterOrEqual] = ">=",
            [OptionType.Less] = "<",
            [OptionType.LessOrEqual] = "<=",
            [OptionType.Or] = "|",
            [OptionType.Mod] = "%",
        };

    public int type; // eTalentCondType
    public List<int> num = [];
    public List<string> option = [];
    public int target = (int)eConditionTarget.Default;
    public int[] targetNum = []; // for a circle, its id

    public static cAbilityTrigger Create(int type, int[]? num, string[]? option, int target, int[]? targetNum) => new()
    {
        type = type,
        num = [.. num ?? []],
        option = [.. option ?? []],
        target = target,
        targetNum = [.. targetNum ?? []],
    };

    public static cAbilityTrigger Create(int type, int num, string[]? option) =>
        Create(type, [num], option, (int)eConditionTarget.Default, null);

    /// <summary>Copies the condition. The copy shares the lists, because nobody changes them.</summary>
    public cAbilityTrigger Clone() => (cAbilityTrigger)MemberwiseClone();
}
