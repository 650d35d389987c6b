using System.Globalization;

namespace kvo.client.flow;

/// <summary>Turns countdowns such as "26:05:09" into words; "--:--:--" means that nothing is counted.</summary>
public static class StaminaTimerText
{
    const string Nothing = "----";

    /// <summary>The time until the next point comes back, in minutes and seconds.</summary>
    public static string Next(string count)
    {
        var (_, minutes, seconds) = Read(count);
        var text = minutes > 0 ? $"{minutes}分" : "";
        if (seconds >= 0) text += text.Length > 0 ? $"{seconds:D2}秒" : $"{seconds}秒";
        return text.Length > 0 ? text : Nothing;
    }

    /// <summary>The time until all of it is back, in hours and minutes.</summary>
    public static string Full(string count)
    {
        var (hours, minutes, _) = Read(count);
        var text = hours > 0 ? $"{hours}時間" : "";
        if (minutes >= 0) text += text.Length > 0 ? $"{minutes:D2}分" : $"{minutes}分";
        return text.Length > 0 ? text : Nothing;
    }

    static (int Hours, int Minutes, int Seconds) Read(string count)
    {
        var parts = count.Split(':');
        return (Part(parts, 0), Part(parts, 1), Part(parts, 2));
    }

    static int Part(string[] parts, int index) =>
        index < parts.Length && int.TryParse(parts[index], NumberStyles.None, null, out int number) ? number : -1;
}
