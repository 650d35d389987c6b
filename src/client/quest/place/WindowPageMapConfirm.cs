using kvo.engine.colliders;

namespace kvo.client.quest;

/// <summary>The map of a quest at its size in battle, to look around before the battle.</summary>
public sealed class WindowPageMapConfirm : WindowCreatePage
{
    const float Edge = 0.01f;

    /// <summary>
    /// How many frames the screen takes to go dark, or bright again. It hides the change in between.
    /// </summary>
    const int FadeFrames = 10;

    /// <summary>The arrows at the edges: each is shown while there is more to see on its side.</summary>
    [Template] SceneObject m_leftObj = null!;
    [Template] SceneObject m_rightObj = null!;
    [Template] SceneObject m_upObj = null!;
    [Template] SceneObject m_downObj = null!;

    /// <summary>
    /// Holds the map. While the page is open, the map stands in the world, where the camera moves over it.
    /// </summary>
    [Template] SceneObject m_map = null!;
    [Template] BoxCollider m_ground = null!;

    SceneObject m_createMapObject = null!;
    SceneObject m_parentOrigin = null!;
    Vector2 m_mapSize;

    static ScrollCamera View => cCameraUtl.GetMainScrollCamera(Camera.Main!);

    /// <param name="map">Borrowed from the caller, who gets it back when the page closes.</param>
    public static void Open(SceneObject map, StageFiles stage) => InTheDark(() =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPageMapConfirm>("UI/Quest/Quest_MapConfirm.prefab", page =>
        {
            // The window to which the map belongs may have closed while this page was loading.
            if (!map.IsAlive || map.GetAbove<WindowPage>() is { IsLeaving: true })
            {
                page.Object.Destroy();
                return;
            }
            page.Setup(map, stage);
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.None,
                WindowPageController.ParentType.TopPopup);
        }, ignoreIfStateChanged: true, ignoreIfExists: true));

    public void OnBack() => InTheDark(() =>
    {
        if (!IsLeaving) Close();
    });

    protected override void OnLateFrame()
    {
        if (m_mapSize == default || IsStartClosing) return;

        var free = Vector2.Max(Vector2.Zero, m_mapSize / 100f - Camera.MainView.Size) / 2f;
        m_leftObj.IsActive = View.Position.X > -free.X + Edge;
        m_rightObj.IsActive = View.Position.X < free.X - Edge;
        m_downObj.IsActive = View.Position.Y > -free.Y + Edge;
        m_upObj.IsActive = View.Position.Y < free.Y - Edge;
    }

    void Setup(SceneObject map, StageFiles stage)
    {
        (m_createMapObject, m_parentOrigin) = (map, map.Parent!);
        // The window behind the map would take the touches that move it.
        SetHideBehind(true);
        // So would the footer and the list of quests, which can't be seen behind the map.
        AddStartOpenFunction(static () => SceneChanger.Instance.GetNowScene().HideUI());
        AddFinishCloseFunction(static () => SceneChanger.Instance.GetNowScene().ShowUI());
        AddStartOpenFunction(() => Borrow(stage));
        AddStartCloseFunction(GiveBack);
        SetBackAction(() =>
        {
            OnBack();
            return true;
        });
    }

    void Borrow(StageFiles stage)
    {
        var layout = new MapLayoutController(stage);
        m_mapSize = layout.MapSize;
        m_ground.Size = m_mapSize / 100f;
        m_map.SetParent(null);
        m_map.Place.LocalPosition = Vector3.Zero;
        m_map.Place.LocalScale = Vector3.One;
        m_map.IsActive = true;
        m_createMapObject.SetParent(m_map);
        // The small map was centred on the place where the battle begins.
        m_createMapObject.Place.LocalPosition = new Vector3(layout.StartViewPoint, 0f);
        SetMask(MaskUse.None);
        View.Setup(true, m_mapSize, stage.Locations.LockScrollRange, layout.StartViewPoint,
            MapCreateElement.GetZoomExpansionLimitRate(layout.MapSizeType));
    }

    void GiveBack()
    {
        View.Reset();
        if (m_parentOrigin.IsAlive)
        {
            m_createMapObject.SetParent(m_parentOrigin);
            m_createMapObject.Place.LocalPosition = Vector3.Zero;
            SetMask(MaskUse.Inside);
        }
        m_map.Destroy();
    }

    static void InTheDark(Action change) => CanvasCoverManager.Instance.FadeScreen(FadeFrames, fadeout: false, () =>
    {
        change();
        CanvasCoverManager.Instance.FadeScreen(FadeFrames, fadeout: true, null);
    });

    void SetMask(MaskUse use)
    {
        foreach (var part in m_createMapObject.GetAllBelow<DrawComponent>()) part.MaskUse = use;
    }
}
