using System.Text.RegularExpressions;

namespace kvo.battle;

/// <summary>
/// Fills the placeholders in descriptions. [SEC,0,1] is the number in row 1 of talent 0, in seconds.
/// </summary>
public static partial class TalentCommandConverter
{
    [GeneratedRegex(@"\[(.+?)(\]\]|\])")]
    private static partial Regex Command();

    public static List<string> GetCommand(string text) =>
        [.. Command().Matches(text).Select(static match => match.Value)];

    /// <summary>The parts of a placeholder; null if it is empty.</summary>
    public static string[]? GetCommandSplit(string command)
    {
        string inner = command.Replace("[", "").Replace("]", "");
        if (inner.Length > 0) return inner.Split(',');

        Log.Error($"command format isvaild: {command}");
        return null;
    }

    /// <summary>Replaces each placeholder by a value.</summary>
    public static string Replace(string text, Func<string[], string> valueOf)
    {
        foreach (string command in GetCommand(text)) text = text.Replace(command, ValueOf(command, valueOf));
        return text;
    }

    /// <summary>
    /// Replaces each placeholder by a value. Values that differ from those in the older text are put into <paramref
    /// name="tag"/>.
    /// </summary>
    public static string ReplaceMarked(
        string text, Func<string[], string> valueOf, string olderText, Func<string[], string> olderValueOf, string tag)
    {
        var commands = GetCommand(text);
        var olderCommands = GetCommand(olderText);
        for (int i = 0; i < commands.Count; i++)
        {
            string value = ValueOf(commands[i], valueOf);
            string older = i < olderCommands.Count ? ValueOf(olderCommands[i], olderValueOf) : "";
            text = text.Replace(
                commands[i], older.Length > 0 && older != value ? MessageData.Format(tag, value) : value);
        }
        return text;
    }

    public static string GetParamString(CharacterDataBase? character, Talent[] talents, string[] command) =>
        command[0] switch
        {
            "hp" => GetStatusParamString(character?.Life, talents, command),
            "attack" => GetStatusParamString(character?.Power, talents, command),
            "defense" => GetStatusParamString(character?.Defense, talents, command),
            "mdefense" => GetStatusParamString(character?.MagicDefense, talents, command),
            "awaked" => GetAwakeString(character, true, command),
            "notawaked" => GetAwakeString(character, false, command),
            "MAG" => Text(GetTalentParamData(talents, command, 1) / 100f + 1f),
            "SEC" => Text(GetTalentParamData(talents, command, 1) / (float)Clock.FramesPerSecond),
            _ => Text(GetTalentParamData(talents, command, 1)),
        };

    static string ValueOf(string command, Func<string[], string> read) =>
        GetCommandSplit(command) is { } parts ? read(parts) : "";

    /// <summary>The character's value, or a percentage of it that a talent names.</summary>
    static string GetStatusParamString(int? status, Talent[] talents, string[] command)
    {
        if (status is not { } value)
        {
            Log.Error("TalentCommandConverter GetStatusParamData CharacterDataBase not found.");
            return "0";
        }
        return Text(
            command.Length == 1 ? value : (int)MathF.Floor(GetTalentParamData(talents, command, 2) / 100f * value));
    }

    static string GetAwakeString(CharacterDataBase? character, bool isAwaked, string[] command) =>
        character is PlayerData unit && unit.IsAwakingCompleted == isAwaked ? command.ElementAtOrDefault(1) ?? "" : "";

    /// <param name="place">The position of the talent's number in the placeholder. The number of its row
    /// follows.</param>
    static int GetTalentParamData(Talent[] talents, string[] command, int place)
    {
        int index = ToInt(command.ElementAtOrDefault(place));
        if (index >= 0 && index < talents.Length)
            return talents[index].GetParam(ToInt(command.ElementAtOrDefault(place + 1)));

        Log.Error($"TalentCommandConverter GetTalentParamData talent not found. index:{index}");
        return 0;
    }

    static int ToInt(string? text) => int.TryParse(text, out int number) ? number : 0;
    static string Text(int number) => number.ToString();
    static string Text(float number) => number.ToString("G7");
}
