namespace kvo.client.ui;

public sealed partial class InputManager
{
    /// <summary>The way back is closed while something runs that it would cut in two.</summary>
    static bool IsBackHeld =>
        CanvasCoverManager.Instance.IsAnyCoverCalled || WindowPageManager.Instance.IsPlayingPage() || IsInTutorial
        || (ServerAccessManager.Exists && ServerAccessManager.Instance.IsConnecting);

    static bool IsInTutorial => UserData.Instance.MetaData is { TutorialProgress: < UserMetaData.TutorialFinished };
}
