namespace kvo.client.ui;

/// <summary>Lets a grey button say why it is grey.</summary>
public static class ButtonRefusal
{
    /// <param name="reason">
    /// What a touch tells the player while the button is disabled; null enables it. Line breaks are left out, because
    /// the message has a single line.
    /// </param>
    public static void AllowUnless(this Button button, string? reason)
    {
        button.Interactable = reason == null;
        if (button is ExpandButton expanded) expanded.Refusal = reason?.Replace("\n", "");
    }

    public static void AllowUnless(this Button button, eMessage? reason) =>
        button.AllowUnless(reason is { } message ? cMessageExpand.GetText(message) : null);
}
