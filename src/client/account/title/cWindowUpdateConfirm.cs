namespace kvo.ui.title;

/// <summary>Tells the player that there is an update; its one button goes on.</summary>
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
