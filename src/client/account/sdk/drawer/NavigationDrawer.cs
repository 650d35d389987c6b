using System.Collections;

namespace Vantor.Sdk;

/// <summary>
/// The platform's side menu. It slides in from an edge of the screen when a button is pressed or when it is pulled.
/// <c>NavigationDrawer.Slide.cs</c> moves it, and <c>NavigationDrawer.Entries.cs</c> opens its entries.
/// </summary>
public sealed partial class NavigationDrawer : Component
{
    public enum AnimationType { SlideInLeft = 0, SlideInRight = 1 }
    public enum LaunchType { Swipe = 0, MenuButton = 1 }

    const string PrefKeyHasSwipeNavigationBeenShown = "Vantor.Sdk.NavigationDrawer.HasSwipeNavigationBeenShown";
    const float HintSeconds = 3.6f;

    [Template] AnimationType animationType;
    [Template] LaunchType launchType;
    [Template] ImageView swipeNavigationLeft = null!;
    [Template] ImageView swipeNavigationRight = null!;

    static NavigationDrawer? _instance;

    public static NavigationDrawer instance => _instance is { IsAlive: true } known ? known
        : _instance = SceneObject.FindAnywhere<NavigationDrawer>()
            ?? throw new InvalidOperationException("'Navigation Drawer' not found in the scene");

    public static bool HasSwipeNavigationBeenShown =>
        GameHost.Running.Settings.Get(PrefKeyHasSwipeNavigationBeenShown) != 0;

    bool IsSlideInLeftAnimation => animationType switch
    {
        AnimationType.SlideInLeft => true,
        AnimationType.SlideInRight => false,
        _ => throw new InvalidOperationException("invalid AnimationType"),
    };

    /// <summary>Shows where the side menu can be pulled out.</summary>
    public static void ShowSwipeNavigation()
    {
        var drawer = instance;
        if (drawer.launchType != LaunchType.Swipe) return;

        GameHost.Running.Settings.Set(PrefKeyHasSwipeNavigationBeenShown, 1);
        drawer.StartRoutine(drawer.ShowHint(
            drawer.IsSlideInLeftAnimation ? drawer.swipeNavigationLeft : drawer.swipeNavigationRight));
    }

    protected override void OnCreate()
    {
        menuButton.Object.IsActive = launchType == LaunchType.MenuButton;
        menuButton.Click.Add(SlideIn);
        glassPane.Get<Button>()!.Click.Add(SlideOut);
        draggableRect.Dragged += OnDrag;
        draggableRect.Released += EndDrag;
        BindEntries();
    }

    protected override void OnFirstFrame()
    {
        if (!HasSwipeNavigationBeenShown) ShowSwipeNavigation();
        StartRoutine(Begin());
    }

    protected override void OnDestroy() => GameHost.Current?.Settings.Save();

    IEnumerator Begin()
    {
        // Their widths are only known after the first layout.
        while (Panel.Size.X <= float.Epsilon || draggableRect.Place.Size.X <= float.Epsilon) yield return null;

        InitLayout();
        AskForGames();
    }

    IEnumerator ShowHint(ImageView hint)
    {
        hint.Object.IsActive = true;
        try
        {
            yield return Fade(hint, static time => Tween.QuadEaseOut(time, 0f, 1f, AnimationDuration), 1f);
            yield return Wait.RealSeconds(HintSeconds);
            yield return Fade(hint, static time => Tween.QuadEaseIn(time, 1f, -1f, AnimationDuration), 0f);
        }
        finally { hint.Object.IsActive = false; }
    }

    static IEnumerator Fade(ImageView hint, Func<float, float> alphaAt, float end)
    {
        float start = Clock.UnscaledNow;
        while (Clock.UnscaledNow - start is var time && time <= AnimationDuration)
        {
            hint.Color = hint.Color.WithAlpha(alphaAt(time));
            yield return null;
        }
        hint.Color = hint.Color.WithAlpha(end);
    }
}
