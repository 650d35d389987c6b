using System.Collections;

namespace kvo.client.battle;

/// <summary>What of the map is seen. Large maps can be moved and zoomed; how, the rules never ask.</summary>
public sealed partial class GameScene
{
    /// <summary>Null while the clock runs.</summary>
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

    /// <summary>To where the player looked before the clock stood still, or to a place of the field.</summary>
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
