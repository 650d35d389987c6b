namespace kvo.client.battle;

/// <summary>
/// Numbers as texts. Small ones, which appear with every blow, are made only once, and so are those of counters, which
/// are asked for in every frame.
/// </summary>
static class NumberTexts
{
    const int Kept = 10_000;

    static readonly string?[] Texts = new string?[Kept];
    static readonly Dictionary<(string Before, int Number), string> Counters = [];

    // Hot: every blow.
    public static string Of(int number) => number is >= 0 and < Kept ? Texts[number] ??= $"{number}" : $"{number}";

    /// <param name="before">What stands before the number of a counter, such as "/ ".</param>
    public static string Of(int number, string before)
    {
        if (!Counters.TryGetValue((before, number), out var text))
            Counters[(before, number)] = text = $"{before}{number}";
        return text;
    }
}
