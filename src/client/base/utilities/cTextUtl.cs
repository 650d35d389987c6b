namespace kvo.client;

public static class cTextUtl
{
    /// <summary>Shows a number. The label may be null.</summary>
    public static void SetText(TextLabel? text, long number) => text?.Text = number.ToString();

    /// <summary>
    /// Returns a code as it was given out: without spaces around it, and without the wide letters that Japanese
    /// keyboards write. Their key for "-" writes a long vowel or a minus sign, depending on the system.
    /// </summary>
    public static string ReadCode(string typed) => string.Concat(typed.Trim().Select(static letter => letter switch
    {
        >= '\uFF01' and <= '\uFF5E' => (char)(letter - '\uFF01' + '!'),
        'ー' or '\u2212' => '-',
        _ => letter,
    }));

    /// <summary>Colours a number red, which means that the player doesn't have enough.</summary>
    public static string Lacking(string number) => $"<color=#B93A5C>{number}</color>";
}
