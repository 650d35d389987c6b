namespace kvo.client.battle;

/// <summary>The ground, the things that stand on it, and the lamps that the player guards.</summary>
sealed class MapView
{
    const int LastLightSound = 105002;
    const string CorePath = "Battle/Btl_Core/Btl_Core.prefab";

    /// <summary>Things of this type are templates; all others are single pictures.</summary>
    const int TemplateType = 2;

    // How many steps the lamps flicker when the fight begins.
    const int FlashSteps = 12;
    const int FlashPhases = 6;
    const float FlashAlpha = 0.25f;

    /// <summary>How many seconds the lamps take to go out when the last light is lost.</summary>
    const float DyingSeconds = 0.5f;

    /// <summary>How far the flame of a lamp lies in front of its house.</summary>
    const float BeforeHouse = 0.2f;

    readonly BattleViews m_views;
    readonly List<(SceneObject Object, int DeployId)> m_things = [];
    readonly List<MultiDrawObject> m_cores = [];
    long m_flashStart = long.MinValue / 2;

    /// <summary>How bright the lamps burn. They go out when the last light is lost.</summary>
    float m_flame = 1f;

    public MapView(BattleViews views)
    {
        m_views = views;
        var files = views.Battle.Setup.Stage;
        int ground = files.Layout.GroundId;
        var sky = views.CreateCanvas("MapBackGround", SortLayer.Type.BackGround);
        views.Store.Find(GroundPath(ground))?.Copy(sky).IsActive = true;

        var canvas = views.CreateCanvas("MapObject", SortLayer.Type.Character);
        foreach (var thing in files.Objects.Objects)
            if (thing.ObjType != TemplateType) LoadPicture(thing, ground, canvas);
            else if (views.Store.Find(ThingPath(ground, thing)) is { } template) Place(thing, template.Copy(canvas));
        foreach (var core in views.Battle.CoreManager.Cores) AddCore(core, canvas);
    }

    public static IEnumerable<string> PathsOf(StageFiles files) =>
    [
        GroundPath(files.Layout.GroundId), CorePath,
        .. files.Objects.Objects.Where(static thing => thing.ObjType == TemplateType)
            .Select(thing => ThingPath(files.Layout.GroundId, thing)).Distinct(),
    ];

    public void FlashCores() => m_flashStart = Clock.Step;

    public void Update()
    {
        var layout = m_views.Battle.MapManager.Layout;
        foreach (var (shown, deployId) in m_things) shown.IsActive = layout.IsEnablePlacementObject(deployId);

        if (m_views.Battle.CoreLife <= 0)
        {
            if (m_flame == 1f) m_views.Sound(LastLightSound);
            m_flame = MathF.Max(0f, m_flame - Clock.FrameTime / DyingSeconds);
        }
        float phases = (Clock.Step - m_flashStart) / (float)FlashSteps;
        // The flame goes out and comes back several times, and ends as bright as before.
        float away = phases < FlashPhases ? 1f - MathF.Abs(phases % 2f - 1f) : 0f;
        foreach (var core in m_cores) core.Alpha = m_flame * (1f + (FlashAlpha - 1f) * away);
    }

    void Place(oMapObjectData1 thing, SceneObject shown)
    {
        // Places are counted from the middle of the map, upwards.
        var place = thing.DrawPos / Sprite.PixelsPerUnit;
        Place(thing, shown, place, place + thing.FootPos / Sprite.PixelsPerUnit);
    }

    /// <summary>Loads a picture while the battle goes on. It appears as soon as it has loaded.</summary>
    void LoadPicture(oMapObjectData1 thing, int ground, SceneObject canvas) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(
            $"MapGround/mapGround_{ground}/obj_{ground}_{thing.ObjId}.png", picture =>
        {
            if (picture == null || !canvas.IsAlive) return;

            var shown = new SceneObject(picture.Name, canvas);
            shown.Add<SpriteView>().Sprite = picture;
            // The place of a picture is its upper left corner, in pixels from the map's upper left corner.
            var corner = m_views.Battle.MapManager.ConvertOriginalPosToOperatePos(thing.DrawPos);
            var half = picture.Size / Sprite.PixelsPerUnit * new Vector2(0.5f, -0.5f);
            var upperLeft = new Vector2(picture.LocalRect.X, picture.LocalRect.Top);
            Place(thing, shown, corner - upperLeft, corner + thing.FootPos / Sprite.PixelsPerUnit - half);
        });

    void Place(oMapObjectData1 thing, SceneObject shown, Vector2 place, Vector2 foot)
    {
        shown.Place.LocalPosition = new Vector3(place, foot.Y * Global.DepthY);
        shown.Place.LocalAngles = thing.Rotate;
        shown.Place.LocalScale = new Vector3(thing.Scale, 1f);
        foreach (var drawn in shown.GetAllBelow<DrawComponent>()) drawn.Order = thing.Order;
        // Previews are never updated.
        shown.IsActive = m_views.Battle.MapManager.Layout.IsEnablePlacementObject(thing.DeployId);
        m_things.Add((shown, thing.DeployId));
    }

    void AddCore(Vector2 place, SceneObject canvas)
    {
        if (m_views.Store.Copy(CorePath, canvas) is not { } core) return;

        float size = m_views.Battle.SizeRate;
        core.Place.LocalPosition = new Vector3(place, place.Y * Global.DepthY - BeforeHouse);
        core.Place.LocalScale = new Vector3(size, size, 1f);
        core.Play();
        m_cores.Add(core);
    }

    static string GroundPath(int ground) => $"MapGround/mapGround_{ground}/ground_{ground}.prefab";
    static string ThingPath(int ground, oMapObjectData1 thing) =>
        $"MapGround/mapGround_{ground}/mapobj_{thing.ObjId:D3}.prefab";
}
