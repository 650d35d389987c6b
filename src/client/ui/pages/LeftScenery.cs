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

    /// <summary>The colour of the panel behind questions.</summary>
    static readonly Color Dimmed = Color.Parse("#1F25479E");

    BaseScene m_scene = null!;
    FadeGroup m_fade = null!;
    Canvas m_canvas = null!;
    int m_order;

    /// <summary>The place that the picture had in the drawing order while its page was open.</summary>
    int m_pageOrder;
    float m_quietSeconds;

    /// <summary>Shows a picture from now on, if it was completely visible.</summary>
    public static void Keep(ImageView? scenery, int order = CanvasOrder.LeftScenery, ImageView? shade = null,
        bool isDim = false)
    {
        if (scenery is not { IsEffective: true, Sprite: not null, Color.A: 1f }) return;

        var scene = SceneChanger.Instance.GetNowScene();
        var background = scene.GetUICanvas(UICanvasType.Bottom);
        var present = background.GetBelow<LeftScenery>();
        // After a battle, only the scenery of the results lies in front of the field. This one wouldn't be seen.
        if (present != null && present.m_order > Math.Max(order, CanvasOrder.HomeFrame)) return;

        present?.Object.Destroy();
        new SceneObject(nameof(LeftScenery), background).Add<LeftScenery>().Show(scene, scenery, order, shade, isDim);
    }

    protected override void OnFrame()
    {
        m_canvas.Order = FindOrder();
        bool isMoving = m_scene.IsOver || SceneChanger.Instance.IsChanging || m_scene.IsChangingState
            || WindowPageManager.Instance.IsPlayingPage() || GeneralResourceLoader.Instance.IsLoading;
        // Once it fades, it doesn't come back for a page that opens meanwhile.
        m_quietSeconds = isMoving && m_quietSeconds <= Patience ? 0f : m_quietSeconds + Clock.FrameTime;
        float alpha = 1f - (m_quietSeconds - Patience) / FadeSeconds;
        m_fade.Alpha = Math.Clamp(alpha, 0f, 1f);
        if (alpha <= 0f) Object.Destroy();
    }

    void Show(BaseScene scene, ImageView scenery, int order, ImageView? shade, bool isDim)
    {
        m_scene = scene;
        Place.HasRect = true;
        Place.SizeDelta = scenery.Place.Size;
        (m_order, m_pageOrder) = (order, OrderOf(scenery));
        m_canvas = Object.Add<Canvas>();
        (m_canvas.HasOwnOrder, m_canvas.Order) = (true, FindOrder());
        m_fade = Object.Add<FadeGroup>();
        var picture = Object.Add<ImageView>();
        picture.TakesTouches = false;
        picture.Sprite = scenery.Sprite;
        shade?.Object.Copy(Object);
        if (isDim) Dim();
    }

    void Dim()
    {
        var shade = new SceneObject("Shade", Object).Add<ImageView>();
        shade.Place.HasRect = true;
        shade.Place.Stretch();
        shade.TakesTouches = false;
        shade.Color = Dimmed;
    }

    /// <summary>
    /// Between two pages that both cover the home's header and footer, the picture goes on covering them. They would
    /// flash up otherwise.
    /// </summary>
    int FindOrder()
    {
        if (WindowPageManager.Instance.FrontPage?.Object.GetBelow<PageScenery>() is not { } next) return m_order;

        int lower = Math.Min(m_pageOrder, OrderOf(next));
        return lower > CanvasOrder.HomeFrame ? lower - 1 : m_order;
    }

    static int OrderOf(Component picture) => picture.Object.GetAbove<Canvas>()!.Order;
}
