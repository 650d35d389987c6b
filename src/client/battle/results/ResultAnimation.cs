namespace kvo.client.battle;

/// <summary>
/// Result pages that are no pages of the page manager: they lie above the others and go by themselves.
/// </summary>
static class ResultAnimation
{
    const string CanvasName = "DelegateCanvas";

    public static void PlaceInFront(SceneObject page)
    {
        var canvas =
            CanvasManager.SetupCanvas(
                SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main), CanvasName,
                CanvasOrder.UnitDetailTop);
        canvas.Place.Stretch();
        page.SetParent(canvas.Object.Find(CanvasManager.CanvasContentName));
        page.Place.Stretch();
    }

    /// <summary>Plays and goes. What comes next comes at once without an animation.</summary>
    public static void Play(SceneObject page, TimelinePlayer? animation, Action callback)
    {
        if (animation != null)
        {
            animation.Stopped += _ => End();
            animation.Play();
        }
        else End();

        void End()
        {
            callback();
            page.Destroy();
        }
    }
}
