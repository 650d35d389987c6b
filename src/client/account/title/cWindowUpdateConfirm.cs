namespace kvo.ui.title;

/// <summary>Tells the player that there is an update. Its only button continues.</summary>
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
