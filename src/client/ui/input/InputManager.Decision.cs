namespace kvo.client.ui;

public sealed partial class InputManager
{
    /// <summary>
    /// The last press of Enter. After a click with the mouse, Enter may act on another button at once, such as that for
    /// what was chosen with the click.
    /// </summary>
    LastClick LastDecision => field ??= new(PointerSystem.Current);

    /// <summary>The last press of Escape, or of whatever works like it.</summary>
    LastClick LastBack => field ??= new(PointerSystem.Current);

    static SceneObject? Front => WindowPageManager.Instance.FrontPage?.Object
        ?? (SceneChanger.Exists ? SceneChanger.Instance.GetNowScene()?.LooseResults : null);

    /// <summary>
    /// Whether Enter may act on this button or text field. The second half of a double press doesn't act on what the
    /// first one has opened or uncovered, nor on a page to which a click or Escape has just led, because nobody has
    /// read that yet.
    /// </summary>
    public bool TakeDecision(SceneObject target)
    {
        if (LastDecision.HasBrought(target) || LastBack.HasLedTo(target)
            || PointerSystem.Current.LastClick.HasLedTo(target)) return false;

        LastDecision.Remember(target);
        return true;
    }

    /// <summary>
    /// Enter presses the yellow button of the front page, like a finger, or closes the last page of a help text. It
    /// does nothing in a list with a yellow button in each line.
    /// </summary>
    void PressDecision()
    {
        LastDecision.NoticePress();
        if (WindowPageManager.Instance.IsPlayingPage() || PointerSystem.Current.IsAnyDown || Front is not { } front)
            return;

        var buttons = front.GetAllBelow<ExpandButton>(withInactive: false)
            .Where(static button => button is { IsDecision: true, Interactable: true } && IsInReach(button)).ToList();
        if (buttons is not [var button] || !TakeDecision(button.Object)) return;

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
