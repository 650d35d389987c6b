using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The part of the map that is seen. Large maps can be moved and zoomed. The battle's rules never ask where the camera
/// is.
/// </summary>
public sealed partial class GameScene
{
    /// <summary>Where the player looked before the clock stood still; null while it runs.</summary>
    Vector2? m_viewBeforeHold;

    static ScrollCamera View => cCameraUtl.GetMainScrollCamera(Camera.Main!);

    static void SetupCamera(GameSystem battle)
    {
        var layout = battle.MapManager.Layout;
        var locations = battle.Setup.Stage.Locations;
        View.Setup(
            layout.MapSizeType == MapCreateElement.MapSize.Large && !locations.LockMapScroll, layout.MapSize,
            locations.LockScrollRange, layout.StartViewPoint,
            MapCreateElement.GetZoomExpansionLimitRate(layout.MapSizeType));
    }

    /// <summary>Moves the camera to a place of the field, or back to where the player looked before.</summary>
    IEnumerator Scroll(ScrollPresentation scroll)
    {
        foreach (var move in scroll.GetMoves(View.Position, m_viewBeforeHold ?? View.Position))
        {
            View.Scroll(move);
            yield return null;
        }
    }

    static IEnumerator Zoom(ZoomPresentation zoom)
    {
        View.Zoom(zoom.Scale);
        yield return WaitFrames(zoom.Frames);
    }
}
