namespace Vantor.Sdk;

/// <summary>How the side menu opens, closes and follows a finger.</summary>
public sealed partial class NavigationDrawer
{
    /// <summary>The seconds that a movement over the whole width takes.</summary>
    const float AnimationDuration = 0.3f;

    /// <summary>When the panel is closer to its goal than this, it jumps there.</summary>
    const float SlideAnimationPositionThreshold = 3.6f;

    /// <summary>
    /// In pixels a second. After a faster movement its direction decides whether the menu opens, after a slower one the
    /// place where the finger was lifted.
    /// </summary>
    const float FlingSpeed = 480f;

    [Template] SceneObject menuList = null!;
    [Template] DrawerStrip draggableRect = null!;
    [Template] FadeGroup glassPane = null!;

    IDisposable? _slideAnimation;
    bool _isSlideAnimating;
    bool m_isDragged;
    float m_speed;

    Placement Panel => menuList.Place;

    /// <summary>The place of the closed panel, just outside the screen.</summary>
    float ClosedX => IsSlideInLeftAnimation ? -Panel.Size.X : Panel.Size.X;

    /// <summary>Places the closed panel outside the screen. Only its strip is visible.</summary>
    public void InitLayout()
    {
        bool isLeft = IsSlideInLeftAnimation;
        if (Object.IsActive) menuList.IsActive = true;
        PutAtSide(Panel, isLeft ? 0f : 1f);
        PutPanel(ClosedX);

        var strip = draggableRect.Place;
        strip.AnchorMin = strip.AnchorMin with { Y = Panel.AnchorMin.Y };
        strip.AnchorMax = strip.AnchorMax with { Y = Panel.AnchorMax.Y };
        strip.Pivot = strip.Pivot with { Y = Panel.Pivot.Y };
        PutAtSide(strip, isLeft ? 1f : 0f);
        strip.AnchoredPosition = new Vector2(
            isLeft ? SlideAnimationPositionThreshold : -SlideAnimationPositionThreshold, Panel.AnchoredPosition.Y);
        glassPane.TakesTouches = false;
    }

    public void SlideIn()
    {
        StopSlide();
        menuList.IsActive = true;
        glassPane.TakesTouches = true;
        Slide(0f, Tween.QuadEaseOutIgnoreTimeScale, () => PutPanel(0f));
    }

    public void SlideOut()
    {
        StopSlide();
        Slide(ClosedX, Tween.QuadEaseInIgnoreTimeScale, InitLayout);
    }

    void Slide(float goal, Func<Observable<Unit>, Vector2, Vector2, float, Observable<Vector2>> ease, Action end)
    {
        float way = goal - Panel.AnchoredPosition.X;
        if (MathF.Abs(way) < SlideAnimationPositionThreshold)
        {
            end();
            return;
        }
        _isSlideAnimating = true;
        float seconds = MathF.Abs(way / Panel.Size.X) * AnimationDuration;
        _slideAnimation = ease(Observable.EveryUpdate(), Panel.AnchoredPosition, new Vector2(way, 0f), seconds)
            .Subscribe(place => Panel.AnchoredPosition = place, _ =>
            {
                end();
                _isSlideAnimating = false;
            });
        Own(_slideAnimation);
    }

    void StopSlide()
    {
        _slideAnimation?.Dispose();
        _isSlideAnimating = false;
    }

    void OnDrag(PointerEvent pointer)
    {
        if (launchType == LaunchType.MenuButton || _isSlideAnimating) return;

        m_isDragged = true;
        m_speed = pointer.Delta.X / Clock.UnscaledFrameTime;
        glassPane.TakesTouches = true;
        var camera = Camera.Main!;
        float way = camera.ToWorld(pointer.Position).X - camera.ToWorld(pointer.Position - pointer.Delta).X;
        Panel.Position += new Vector3(way, 0f, 0f);
        PutPanel(Math.Clamp(Panel.AnchoredPosition.X, MathF.Min(ClosedX, 0f), MathF.Max(ClosedX, 0f)));
    }

    /// <summary>Opens or closes the side menu when the finger is lifted.</summary>
    void EndDrag()
    {
        if (!m_isDragged) return;

        m_isDragged = false;
        bool isOpening = MathF.Abs(m_speed) > FlingSpeed
            ? m_speed > 0f == IsSlideInLeftAnimation
            : MathF.Abs(Panel.AnchoredPosition.X) <= Panel.Size.X / 2f;
        if (isOpening) SlideIn();
        else SlideOut();
    }

    void PutPanel(float x) => Panel.AnchoredPosition = Panel.AnchoredPosition with { X = x };

    static void PutAtSide(Placement place, float side)
    {
        // The width stays the same, whatever the anchors were.
        float width = place.Size.X;
        place.AnchorMin = place.AnchorMin with { X = side };
        place.AnchorMax = place.AnchorMax with { X = side };
        place.Pivot = place.Pivot with { X = side };
        place.SizeDelta = place.SizeDelta with { X = width };
    }
}
