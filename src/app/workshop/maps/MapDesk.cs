using System.Numerics;
using kvo.client;
using kvo.client.battle;
using kvo.client.ui;
using kvo.content.art;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.numbers;
using kvo.engine.scene;
using kvo.engine.system;
using kvo.engine.text;
using kvo.window;

namespace kvo.app.workshop.maps;

/// <summary>
/// "--map NAME": shows a map of "maps.txt" as in a battle, with a handle on every place in its files. When a handle is
/// moved, the files are changed at once and the map is drawn again. A click on the ground shows the place.
/// </summary>
sealed class MapDesk : Component
{
    const string MarkPath = "OnMemoryData/MapHandle/MapHandle";

    /// <summary>How close a thing has to be to a place to belong to it, in field units.</summary>
    const float Near = 0.02f;

    /// <summary>The colours of the handles. Those of ways and all others are white.</summary>
    static readonly Dictionary<string, Color> Colors = new()
    {
        ["isle"] = Color.Parse("#4FCFB4"),
        ["lake"] = Color.Parse("#4F7FE3"),
        ["high"] = Color.Parse("#8A5AD8"),
        ["bridge"] = Color.Parse("#D9932B"),
        ["prop"] = Color.Parse("#7CC46B"),
        ["near"] = Color.Parse("#FF7A4D"),
        ["far"] = Color.Parse("#4F7FE3"),
        ["all"] = Color.Parse("#FFC547"),
        ["map"] = Color.Parse("#F2587A"),
    };

    readonly MapEditorScreenTouch m_clicks = new SceneObject("Clicks").Add<MapEditorScreenTouch>();

    [Template] TextLabel m_text = null!;
    GameScene m_scene = null!;
    MapText m_map = null!;
    string m_name = "";
    string m_folder = "";

    /// <summary>
    /// Opens the window, and returns when it is closed. If the map can't be shown, it says why and returns 1.
    /// </summary>
    public static int Run(string map)
    {
        using var game = new PlayedGame(takesPictures: false) { ExpectsTrouble = true };
        game.GoHome();
        try { Open(game, map, SourceFolder.Content); }
        catch (Exception failure) when (Play.IsMistake(failure))
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
        using var window = new DesktopWindow(game.Game.Host, $"Kvo: {map}");
        window.Run();
        return 0;
    }

    /// <summary>Begins a battle on the map and adds the handles. The player has to be at home.</summary>
    /// <param name="folder">The folder of the content whose files are changed.</param>
    public static void Open(PlayedGame game, string map, string folder)
    {
        var text = new MapText(folder, map);
        int quest = FindQuest(text, folder);
        game.WinWayTo(quest);
        var scene = game.Fight(quest);
        scene.Battle!.Suspend();
        game.Driver.WaitFor<BattleHud>().Object.IsActive = false;
        // The signs that announce enemies would cover places.
        scene.Object.FindBelow("OmenData")!.IsActive = false;
        var desk = game.Put("MapDesk").Get<MapDesk>()!;
        (desk.m_scene, desk.m_map, desk.m_name, desk.m_folder) = (scene, text, map, folder);
        desk.AddHandles();
        game.Driver.Frames(2);
    }

    protected override void OnFrame() => m_clicks.OnClick();

    /// <summary>The first quest on this map.</summary>
    static int FindQuest(MapText map, string folder)
    {
        var records = cDataManager.Instance;
        records.Setup(MapRecords.Read(folder));
        return MasterData.Table<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA).table
            .Where(quest => records.GetData<oMapStageData>(quest.mapDataIndex) is { } stage
                && map.Layouts.ContainsKey($"{stage.LayoutId}"))
            .Select(static quest => quest.id).FirstOrDefault(-1) is >= 0 and var found
            ? found : throw new ArgumentException("No quest is fought on this map.");
    }

    void AddHandles()
    {
        var handles = new SceneObject("Handles", m_scene.Object.FindBelow("MapObject")!.Parent);
        SortLayer.SetDepth(handles, SortLayer.Type.Frontmost);
        // A quest may hide some circles.
        foreach (var circle in Things("SummonPoint")) circle.IsActive = true;
        var numbers = new Dictionary<string, int>();
        foreach (var place in m_map.Places)
        {
            int number = numbers[place.Kind] = numbers.GetValueOrDefault(place.Kind) + 1;
            var drawn = FindDrawn(place);
            var touch = DrawEditorObject.Instance.Setup($"{place.Kind}_{number}", place, nameof(MapPlace.Pixel),
                handles, MarkPath, _ => drawn, onSetProperty: () => ShowPlace(place.Kind, place.Text));
            touch.OnEndDrag = Save;
            touch.TouchPoint?.Find<SpriteView>("Ring")?.Color = Colors.GetValueOrDefault(place.Kind, Color.White);
        }

        var heard = m_clicks.Object.Add<MapEditorFrontTouch>();
        heard.OnClick.Add(pixel => ShowPlace("", $"{MathF.Round(pixel.X)},{MathF.Round(pixel.Y)}"));
        m_clicks.OnMouseUp = place =>
        {
            // The place counts when the handle is released.
            var world = new Vector2(place.X, place.Y);
            if (PointerSystem.Current.HitAt(Camera.Main!.ToScreen(world))?.GetAbove<MapEditorObjectTouch>() != null)
                return;

            var pixel = m_scene.Battle!.MapManager.InversConvertOriginalPosToOperatePos(world);
            foreach (var call in heard.OnClick) call(pixel);
        };
        m_clicks.IsEnable = true;
    }

    /// <summary>The circle, tree or house that stands at a place.</summary>
    SceneObject? FindDrawn(MapPlace place)
    {
        var where = m_scene.Battle!.MapManager.ConvertOriginalPosToOperatePos(place.Pixel);
        return Things("SummonPoint").Concat(Things("MapObject")).FirstOrDefault(thing =>
            Vector2.Distance(where, new Vector2(thing.Place.Position.X, thing.Place.Position.Y)) < Near);
    }

    IReadOnlyList<SceneObject> Things(string canvas) => m_scene.Object.FindBelow(canvas)!.Children;

    /// <summary>Shows a place and copies it, to write it into a file.</summary>
    void ShowPlace(string kind, string place)
    {
        m_text.Text = $"{kind} {place}".Trim();
        Clipboard.Write(place);
    }

    void Save()
    {
        if (!m_map.TrySave())
        {
            m_text.Text = "A file has changed: start again.";
            return;
        }
        Redraw(ArtLibrary.Read(Path.Combine(m_folder, "look")));
    }

    /// <summary>
    /// Draws the ground again, and moves things to their present places. They are drawn in the order of the map, and
    /// the flame of the lamp after them.
    /// </summary>
    void Redraw(ArtLibrary art)
    {
        var pictures = new ArtPictures(art);
        var map = art.Maps.First(map => map.Name == m_name);
        bool isReversed = m_map.Layouts[$"{m_scene.Battle!.Setup.Stage.Layout.LayoutId}"];
        var drawn = Things("MapObject");
        Show(Things("MapBackGround")[0], map.Ground);
        foreach (var ((thing, foot), shown) in map.ThingsOf(isReversed).Zip(drawn))
        {
            var place = PlaceOf(foot);
            shown.Place.LocalPosition = new Vector3(place, place.Y * Global.DepthY);
            if (thing.Picture.StartsWith(map.Ground, StringComparison.Ordinal)) Show(shown, thing.Picture);
        }

        // The flame stays as far in front of its house as it was.
        var flame = drawn[^1].Place;
        var core = PlaceOf(map.CoreOf(isReversed));
        flame.LocalPosition =
            new Vector3(core, flame.LocalPosition.Z + (core.Y - flame.LocalPosition.Y) * Global.DepthY);

        Vector2 PlaceOf(Vector2 foot) => m_scene.Battle.MapManager.ConvertOriginalPosToOperatePos(foot);

        void Show(SceneObject shown, string picture) =>
            shown.GetBelow<SpriteView>()!.Sprite = pictures.Find(picture)!.Draw().ToSprite();
    }
}
