namespace kvo.client.ui;

/// <summary>
/// The scenery of a page that has left. It stays until the next page covers it, and then fades away. Without it, the
/// background of the tab would flash between two pages.
/// </summary>
public sealed class LeftScenery : Component
{
    const float FadeSeconds = 0.27f;

    /// <summary>Between the motions of two pages, nothing moves for a moment.</summary>
    const float Patience = 0.05f;

    BaseScene m_scene = null!;
    FadeGroup m_fade = null!;
    float m_quietSeconds;

    /// <summary>Shows a picture from now on, if it was completely visible.</summary>
    public static void Keep(ImageView? scenery, int order = CanvasOrder.LeftScenery, ImageView? shade = null)
    {
        if (scenery is not { IsEffective: true, Sprite: not null, Color.A: 1f }) return;

        var scene = SceneChanger.Instance.GetNowScene();
        var background = scene.GetUICanvas(UICanvasType.Bottom);
        background.GetBelow<LeftScenery>()?.Object.Destroy();
        new SceneObject(nameof(LeftScenery), background).Add<LeftScenery>().Show(scene, scenery, order, shade);
    }

    protected override void OnFrame()
    {
        bool isMoving = m_scene.IsOver || SceneChanger.Instance.IsChanging || m_scene.IsChangingState
            || WindowPageManager.Instance.IsPlayingPage() || GeneralResourceLoader.Instance.IsLoading;
        m_quietSeconds = isMoving ? 0f : m_quietSeconds + Clock.FrameTime;
        float alpha = 1f - (m_quietSeconds - Patience) / FadeSeconds;
        m_fade.Alpha = Math.Clamp(alpha, 0f, 1f);
        if (alpha <= 0f) Object.Destroy();
    }

    void Show(BaseScene scene, ImageView scenery, int order, ImageView? shade)
    {
        m_scene = scene;
        Place.HasRect = true;
        Place.SizeDelta = scenery.Place.Size;
        var canvas = Object.Add<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, order);
        m_fade = Object.Add<FadeGroup>();
        var picture = Object.Add<ImageView>();
        picture.TakesTouches = false;
        picture.Sprite = scenery.Sprite;
        shade?.Object.Copy(Object);
    }
}
