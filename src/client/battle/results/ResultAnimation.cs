namespace kvo.client.battle;

/// <summary>
/// Shows animated result pages that the page manager doesn't know: they lie above all others and close by themselves.
/// Nothing behind them can be touched while they load and play.
/// </summary>
static class ResultAnimation
{
    const string CanvasName = "DelegateCanvas";

    /// <summary>Loads a part of the results.</summary>
    public static void Load(string path, Action<SceneObject?> loaded)
    {
        SetCover(true);
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template =>
        {
            SetCover(false);
            loaded(template);
        });
    }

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

    /// <summary>
    /// Plays a page's animation and removes the page. Without an animation the callback comes at once.
    /// </summary>
    public static void Play(SceneObject page, TimelinePlayer? animation, Action callback)
    {
        SetCover(true);
        if (animation != null)
        {
            animation.Stopped += _ => End();
            animation.Play();
        }
        else End();

        void End()
        {
            SetCover(false);
            callback();
            page.Destroy();
        }
    }

    static void SetCover(bool isUp) =>
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, isUp);
}
