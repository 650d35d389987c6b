using System.Globalization;

namespace kvo.database;

/// <summary>A text with the values that belong into it. Without a row it reads as empty.</summary>
public readonly struct MessageData(cMessageData? row, params object[] args)
{
    public string title => row?.title ?? "";
    public string message => Format(messageBase, args);
    public string messageBase => row?.message ?? "";
    public bool IsEnable => row?.message != null;

    /// <summary>A text whose places don't fit the values is shown as it stands.</summary>
    public static string Format(string text, params object[] args)
    {
        if (!text.Contains('{') && !text.Contains('}')) return text;

        try { return string.Format(CultureInfo.InvariantCulture, text, args); }
        catch (FormatException) { return text; }
    }
}
