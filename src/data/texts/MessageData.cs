namespace kvo.database;

/// <summary>A text with the values for its placeholders. Without a row it is empty.</summary>
public readonly struct MessageData(cMessageData? row, params object[] args)
{
    public string title => row?.title ?? "";
    public string message => Format(messageBase, args);
    public string messageBase => row?.message ?? "";
    public bool IsEnable => row?.message != null;

    /// <summary>If the placeholders don't fit the values, the text is returned unchanged.</summary>
    public static string Format(string text, params object[] args)
    {
        if (!text.Contains('{') && !text.Contains('}')) return text;

        try { return string.Format(text, args); }
        catch (FormatException) { return text; }
    }
}
