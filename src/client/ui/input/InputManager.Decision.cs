namespace kvo.client.ui;

public sealed partial class InputManager
{
    /// <summary>The page that the player sees; null while a story hides them all.</summary>
    WindowPage? m_seen;
    float m_seenSince;

    /// <summary>
    /// Whether the player sees another page than before, and can't have read it yet. Enter does nothing there, whatever
    /// has opened or uncovered it.
    /// </summary>
    public bool IsPageNew => PointerSystem.Current.LastClick.IsUnread(m_seenSince);

    static SceneObject? Front => WindowPageManager.Instance.FrontPage?.Object
        ?? (SceneChanger.Exists ? SceneChanger.Instance.GetNowScene()?.LooseResults : null);

    void WatchPages()
    {
        bool isHidden = SceneChanger.Exists && SceneChanger.Instance.HasSceneAbove;
        var page = isHidden ? null : WindowPageManager.Instance.FrontPage;
        if (page != m_seen) (m_seen, m_seenSince) = (page, Clock.UnscaledNow);
    }

    /// <summary>
    /// Enter presses the yellow button of the front page, like a finger, or closes the last page of a help text. It
    /// does nothing in a list with a yellow button in each line.
    /// </summary>
    void PressDecision()
    {
        PointerSystem.Current.LastClick.NoticePress();
        if (IsPageNew || WindowPageManager.Instance.IsPlayingPage() || PointerSystem.Current.IsAnyDown
            || Front is not { } front)
            return;

        var buttons = front.GetAllBelow<ExpandButton>(withInactive: false)
            .Where(static button => button is { IsDecision: true, Interactable: true } && IsInReach(button)).ToList();
        if (buttons is not [var button]) return;

        var place = PlaceOf(button);
        PointerSystem.Current.Queue.PressMouse(place);
        PointerSystem.Current.Queue.ReleaseMouse(place);
    }

    /// <summary>Whether a finger would reach the button, because nothing lies over it.</summary>
    static bool IsInReach(ExpandButton button) =>
        PointerSystem.Current.HitAt(PlaceOf(button))?.GetAbove<ExpandButton>() == button;

    static Vector2 PlaceOf(ExpandButton button) =>
        Camera.Main!.ToScreen(button.Place.ToWorld(button.Place.Rect.Center));
}
