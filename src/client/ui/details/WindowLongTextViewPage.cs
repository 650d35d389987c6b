/*
 * Opens a dialog from a shared template and writes a title and a body into it.
 */
namespace kvo.client.ui;

/// <summary>A long text to scroll: terms, notices.</summary>
public class WindowLongTextViewPage : WindowCreatePage
{
    public static Routine? Open(string title, string message) =>
        WindowPageManager.Instance.OpenDialog<WindowLongTextViewPage>(
            "UI/Common/Common_LongTextView.prefab", page => page.Setup(title, message));

    public void Setup(MessageData message) => Setup(message.title, message.message);

    public void Setup(string title, string message)
    {
        // Both labels are found by their path in the template; if one is missing, its text is
        // skipped silently.
        Object.Find<TextLabel>("Title/Text")?.Text = title;
        Object.Find<TextLabel>("MessageView/Mask/Text")?.Text = message;
    }
}
