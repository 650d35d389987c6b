namespace kvo.client.ui;

public sealed partial class InputManager
{
    static SceneObject? Front => WindowPageManager.Instance.FrontPage?.Object
        ?? (SceneChanger.Exists ? SceneChanger.Instance.GetNowScene()?.LooseResults : null);

    /// <summary>
    /// Enter presses the yellow button of the front page, like a finger, or closes the last page of a help text. It
    /// does nothing in a list with a yellow button in each line.
    /// </summary>
    void PressDecision()
    {
        var pointers = PointerSystem.Current;
        pointers.LastClick.NoticePress();
        if (pointers.LastClick.IsViewNew || pointers.IsAnyDown || WindowPageManager.Instance.IsPlayingPage()
            || Front is not { } front)
            return;

        var buttons = front.GetAllBelow<ExpandButton>(withInactive: false)
            .Where(static button => button is { IsDecision: true, Interactable: true } && IsInReach(button)).ToList();
        if (buttons is not [var button]) return;

        var place = PlaceOf(button);
        pointers.Queue.PressMouse(place);
        pointers.Queue.ReleaseMouse(place);
    }

    /// <summary>Whether a finger would reach the button, because nothing lies over it.</summary>
    static bool IsInReach(ExpandButton button) =>
        PointerSystem.Current.HitAt(PlaceOf(button))?.GetAbove<ExpandButton>() == button;

    static Vector2 PlaceOf(ExpandButton button) =>
        Camera.Main!.ToScreen(button.Place.ToWorld(button.Place.Rect.Center));
}
