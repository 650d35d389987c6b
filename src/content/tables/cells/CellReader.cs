namespace kvo.content.tables.cells;

/// <summary>
/// Converts the text of a cell to the value of a field, by the field's type. A new format needs one more line in <see
/// cref="PlainCells"/> or <see cref="GameCells"/>.
/// </summary>
public static class CellReader
{
    static readonly Dictionary<Type, Func<string, object>> Kinds = PlainCells.Kinds.Concat(GameCells.Kinds)
        .ToDictionary();

    public static bool CanRead(Type type) =>
        Kinds.ContainsKey(type) || type.IsEnum || (ElementOf(type) is { } element && CanRead(element))
            || RewardCells.IsTable(type);

    /// <exception cref="FormatException">The text is no such value; the message says what was expected.</exception>
    public static object Read(Type type, string text)
    {
        if (Kinds.TryGetValue(type, out var read)) return read(text);
        if (type.IsEnum) return ReadMember(type, text);
        if (RewardCells.IsTable(type)) return RewardCells.Read(type, text);
        return ReadList(type, ElementOf(type)!, text);
    }

    /// <summary>Reads a member of an enumeration by its name or its number.</summary>
    public static object ReadMember(Type type, string text)
    {
        if (int.TryParse(text, out int number) && Enum.IsDefined(type, number)) return Enum.ToObject(type, number);
        if (Enum.GetNames(type).Contains(text)) return Enum.Parse(type, text);

        string[] names = Enum.GetNames(type);
        string some = names.Length <= 12 ? string.Join(", ", names) : $"a member of {type.Name}";
        throw new FormatException($"expected {some}");
    }

    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>Makes an array or a list of the entries.</summary>
    public static object ListOf(Type type, IReadOnlyList<object> entries)
    {
        var array = Array.CreateInstance(ElementOf(type)!, entries.Count);
        for (int i = 0; i < entries.Count; i++) array.SetValue(entries[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    static object ReadList(Type type, Type element, string text)
    {
        // Places contain commas themselves, and values of several words are separated by semicolons.
        char between = PlainCells.HasComma(element) ? ' ' : GameCells.Kinds.ContainsKey(element) ? ';' : ',';
        var entries = text.Split(between, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return ListOf(type, [.. entries.Select(entry => Read(element, entry))]);
    }
}
