namespace kvo.ui.title;

/// <summary>A page with one button.</summary>
public sealed class cWindowUpdateConfirm : WindowCreatePage
{
    Action? mUpdateCallback;

    public void Setup(Action? updateCallback) => mUpdateCallback = updateCallback;

    public void OnUpdateButton()
    {
        mUpdateCallback?.Invoke();
        Close();
    }
}
