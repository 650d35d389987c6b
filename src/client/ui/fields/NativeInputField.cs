namespace kvo.client.ui;

/// <summary>
/// A text field with the settings for a platform's own input dialog. Here the text is typed in place.
/// </summary>
public class NativeInputField : TextInput
{
    public enum EDialogType { PromptPopup = 0, OverlayHtml = 1 }

    public string m_DialogTitle { get; set; } = "Input Text";
    public string m_DialogOkBtn { get; set; } = "OK";
    public string m_DialogCancelBtn { get; set; } = "Cancel";
    public EDialogType m_DialogType { get; set; } = EDialogType.OverlayHtml;
    public Action<string>? OnEnd { get; set; }
    public Action? OnCancel { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Ended.Add(text => OnEnd?.Invoke(text));
        Canceled.Add(() => OnCancel?.Invoke());
    }
}

/// <summary>A text field like <see cref="NativeInputField"/>, with several lines.</summary>
public sealed class NativeInputFieldArea : NativeInputField;
