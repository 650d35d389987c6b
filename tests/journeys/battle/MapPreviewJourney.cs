/*
 * Shows the preview of a quest's map from stage data that the test has altered, then inspects the
 * resulting scene tree. Two map objects become pictures with the same ObjId, and the second is
 * also named in an addition. Both pictures get built, but just one may be active, and it must
 * stand at the place given in pixels.
 */
using System.Numerics;
using System.Reflection;
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.player;
using kvo.client.ui;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.scene;

namespace kvo.journeys;

public sealed class MapPreviewJourney
{
    /// <summary>A quest with a chest on a circle.</summary>
    const int Quest = 10103;
    const int LampGoesOut = 105002;

    [Fact]
    public void The_preview_of_a_map_shows_circles_but_not_the_content_of_chests_or_hidden_things()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var quest = QuestDataBase.Instance.GetDataFromId(Quest);
        StageFiles? stage = null;
        CanvasManager.Instance.StartRoutine(StageLoader.Load(quest.MapId, loaded => stage = loaded));
        game.Driver.WaitUntil(() => stage != null, "the stage is there");
        var thing = stage!.Objects.Objects[0];
        Set(thing, "m_objType", 1);
        Set(thing, "m_drawPos", new Vector2(100f, 200f));
        var hidden = stage.Objects.Objects[1];
        Set(hidden, "m_objType", 1);
        Set(hidden, "m_objId", thing.ObjId);
        var addition = new oMapObjectAddData1();
        // The cast works only while the list behind Additions is a real List; another collection
        // type would throw here.
        Set(addition, "m_deployId", hidden.DeployId);
        ((List<oMapObjectAddData1>)stage.ObjectAdds.Additions).Insert(0, addition);

        var ear = Ear.Open();
        var map = new SceneObject("Map");
        CanvasManager.Instance.StartRoutine(FieldPreview.Show(quest, stage, map));
        // Inactive pictures count too. Waiting for both keeps the later check for a single active
        // one from passing just because the second had not been built yet.
        game.Driver.WaitUntil(
            () => map.FindBelow("MapObject")?.Children.Count(IsPicture) == 2, "the pictures are there");
        // A late sound gets five more frames to be heard before silence is asserted.
        game.Driver.Frames(5);
        Assert.False(ear.Hears(LampGoesOut));

        var names = map.GetAllBelow<SpriteView>().Where(static view => view.IsEffective)
            .SelectMany(static view => PathOf(view.Object)).ToHashSet();
        Assert.Contains("Btl_Summon_SetNear_00_1", names);
        Assert.DoesNotContain(names, static name => name is "Btl_Summon_SetNear_00_0" or "Chest");
        var picture = Assert.Single(map.FindBelow("MapObject")!.Children,
            static thing => IsPicture(thing) && thing.IsActive);
        var rect = picture.Get<SpriteView>()!.Sprite!.LocalRect;
        // The middle of a map of 1280 x 720 pixels is 0, 0.
        Assert.Equal(new Vector2(1f - 6.4f, 3.6f - 2f),
            new Vector2(picture.Place.LocalPosition.X + rect.X, picture.Place.LocalPosition.Y + rect.Top));
    }

    static bool IsPicture(SceneObject thing) => thing.Get<SpriteView>() != null && !thing.Name.StartsWith("mapobj");

    /// <summary>
    /// Gives the object's own name first, then those of its parents up to the root, so a name is
    /// found even if the sprite hangs below the object that bears it.
    /// </summary>
    static IEnumerable<string> PathOf(SceneObject? shown)
    {
        for (; shown != null; shown = shown.Parent) yield return shown.Name;
    }

    /// <summary>
    /// Finds only non-public fields that the runtime type can see; a private field of a base class
    /// or a renamed one gives null and throws.
    /// </summary>
    static void Set(object thing, string field, object value) =>
        thing.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(thing, value);
}
