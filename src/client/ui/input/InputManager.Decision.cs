namespace kvo.client.ui;

public sealed partial class InputManager
{
    /// <summary>The last press of Enter. A click with the mouse just before it doesn't count.</summary>
    LastClick LastDecision => field ??= new(PointerSystem.Current);

    static SceneObject? Front => WindowPageManager.Instance.FrontPage?.Object
        ?? (SceneChanger.Exists ? SceneChanger.Instance.GetNowScene()?.LooseResults : null);

    /// <summary>
    /// Enter presses the yellow button of the front page, like a finger, or closes the last page of a help text. It
    /// does nothing in a list with a yellow button in each line, and doesn't answer a question that the first half of a
    /// double press has opened.
    /// </summary>
    void PressDecision()
    {
        if (WindowPageManager.Instance.IsPlayingPage() || PointerSystem.Current.IsAnyDown || Front is not { } front)
            return;

        if (LastDecision.HasOpened(WindowPageManager.Instance.FrontPage)) return;

        var places = front.GetAllBelow<ExpandButton>(withInactive: false)
            .Where(static button => button is { IsDecision: true, Interactable: true })
            .Select(TouchPlaceOf).OfType<Vector2>().ToList();
        if (places is not [var place]) return;

        LastDecision.Remember(front);
        PointerSystem.Current.Queue.PressMouse(place);
        PointerSystem.Current.Queue.ReleaseMouse(place);
    }

    /// <summary>A place where a finger would reach the button; null when something lies over it.</summary>
    static Vector2? TouchPlaceOf(ExpandButton button)
    {
        var place = Camera.Main!.ToScreen(button.Place.ToWorld(button.Place.Rect.Center));
        return PointerSystem.Current.HitAt(place)?.GetAbove<ExpandButton>() == button ? place : null;
    }
}
