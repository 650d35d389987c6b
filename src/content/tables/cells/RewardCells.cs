/*
 * Builds a reward table of a given type from one cell. IsTable tells whether a type is such a
 * table, and Read splits the text into entries and stores the rewards in the field "m_rewards".
 * The type argument of the table's base class decides whether entries may have chances.
 */
using kvo.database;

namespace kvo.content.tables.cells;

/// <summary>
/// Reads rewards such as "point gold 500; unit 16 1": category, name and number, then the chance and the one for the
/// first victory, in percent.
/// </summary>
static class RewardCells
{
    const string Expected = "expected rewards like \"point gold 500; item item.equip_shard.ore 2 80 100\"";

    public static bool IsTable(Type type) => RewardOf(type) != null;

    /// <summary>
    /// Call this only for types that IsTable accepts, as RewardOf gives null for others and there
    /// would be no type for the array.
    /// </summary>
    public static object Read(Type type, string text)
    {
        bool hasChance = RewardOf(type) == typeof(cProbabilityReward);
        // Empty entries are dropped, so a semicolon at the end does no harm and an empty cell
        // gives a table without rewards.
        var entries = text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var table = Activator.CreateInstance(type)!;
        var rewards = entries.Select(entry => (object)(hasChance ? ReadChance(entry) : ReadReward(entry))).ToList();
        FieldMap.Of(type).Set(table, "m_rewards", CellReader.ListOf(RewardOf(type)!.MakeArrayType(), rewards));
        return table;
    }

    static cReward ReadReward(string text) => text.Split(' ') is [var category, var name, var count]
        ? new cReward(category, name, Count(count))
        : throw new FormatException(Expected);

    /// <summary>
    /// "item item.equip_shard.ore 2 80 100" passes 80 and 100 as percentages. "unit 16 1" has
    /// neither, so it passes 100 and 0.
    /// </summary>
    static cProbabilityReward ReadChance(string text)
    {
        string[] words = text.Split(' ');
        if (words.Length is < 3 or > 5) throw new FormatException(Expected);
        return new cProbabilityReward(words[0], words[1], Count(words[2]), Percent(words, 3, 100),
            Percent(words, 4, 0));
    }

    static long Count(string text) => PlainCells.Number<long>(text, "a count in each reward");

    static int Percent(string[] words, int place, int other) =>
        place < words.Length ? PlainCells.Number<int>(words[place], "a chance in percent") : other;

    /// <summary>
    /// Looks at the direct base class only; a type that derives from a table class through another
    /// class gives null.
    /// </summary>
    static Type? RewardOf(Type type) =>
        type.BaseType is { IsGenericType: true } above && above.GetGenericTypeDefinition() == typeof(cRewardTableBase<>)
            ? above.GetGenericArguments()[0] : null;
}
