namespace Vantor.Sdk;

/// <summary>The edge of the screen at which a side menu lies.</summary>
public enum FlickPosition { Left = 1, Right = 2 }

/// <summary>Shows and hides a side menu with a quick flick that begins at the edge of the screen.</summary>
public sealed class TouchScript : Component
{
    const float EdgePixels = 40f;

    [Template] float flickTime = 0.3f;
    [Template] FlickPosition flickPosition = FlickPosition.Left;

    Animator? animator;
    Vector2 touchStartPoint;
    bool isFlick;
    bool isShowMenu;
    float m_flickEnd;

    /// <summary>Flicks are ignored while there is a button for the menu.</summary>
    public static bool isFlickEnable => SceneObject.FindNamed("MenuButton") == null;

    public bool isFlickField => flickPosition == FlickPosition.Left
        ? touchStartPoint.X <= EdgePixels : touchStartPoint.X >= Screen.Width - EdgePixels;

    public void setFlickPosition(FlickPosition pos) => flickPosition = pos;

    protected override void OnFrame()
    {
        // Each press has its own time limit, so an earlier press must not end a later one.
        if (isFlick && Clock.Now > m_flickEnd) FlickOff();
        foreach (var touch in PointerSystem.Current.Touches)
        {
            if (touch.Id != 0) continue;
            if (touch.Phase == TouchPhase.Began) Begin(touch.Position);
            else if (touch.Phase == TouchPhase.Ended && isFlick) End(touch.Position - touchStartPoint);
        }
    }

    void Begin(Vector2 place)
    {
        if (!isFlickEnable) return;

        touchStartPoint = place;
        if (!isFlickField && !isShowMenu) return;

        isFlick = true;
        m_flickEnd = Clock.Now + flickTime;
    }

    void End(Vector2 way)
    {
        FlickOff();
        if (MathF.Abs(way.Y) >= MathF.Abs(way.X)) return;

        isShowMenu = flickPosition == FlickPosition.Left ? way.X > 0f : way.X < 0f;
        animator ??= SceneObject.FindNamed("Container")?.Get<Animator>();
        animator?.SetSwitch("isCenter", isShowMenu);
    }

    void FlickOff() => isFlick = false;
}
