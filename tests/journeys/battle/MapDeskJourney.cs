/*
 * Drives the map tool against a throwaway copy of the content texts and checks what it writes
 * back. The constructor fills a temporary folder, every test hands that folder to the tool or to
 * MapText, and Dispose deletes it. xUnit builds a new instance for each test, so edits made by one
 * are not seen by another.
 */
using System.Numerics;
using kvo.app.workshop.maps;
using kvo.client.battle;
using kvo.engine.scene;

namespace kvo.journeys;

public sealed class MapDeskJourney : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-maps").FullName;

    public MapDeskJourney()
    {
        foreach (string file in Directory.EnumerateFiles(SourceFolder.Content, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetExtension(file) is ".txt" or ".tsv"))
        {
            string copy = Path.Combine(m_folder, Path.GetRelativePath(SourceFolder.Content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    [Fact]
    public void Moving_a_circle_in_the_map_tool_changes_only_its_places_in_the_files()
    {
        // Both texts are read before the tool opens, because the later checks compare whole files
        // and so catch a change anywhere else.
        string map = Read("look/maps.txt"), stages = Read("game/stages.tsv");
        using var game = new PlayedGame();
        game.GoHome();
        MapDesk.Open(game, "sample", m_folder);
        game.Driver.Drag("near_3", new Vector2(40f, 70f));
        game.Show("map-desk");

        // Heights in the file count downwards: a drag by 40, 70 turns 752,350 into 752 + 40 = 792
        // and 350 - 70 = 280.
        Assert.Equal(map.Replace("752,350", "792,280"), Read("look/maps.txt"));
        Assert.Equal(stages.Replace("Near\t752,350", "Near\t792,280"), Read("game/stages.tsv"));

        // Somebody writes into the file while the tool is open.
        File.AppendAllText(Path.Combine(m_folder, "look/maps.txt"), "# More");
        game.Driver.Drag("near_3", new Vector2(20f, 0f));
        game.Driver.WaitFor("A file has changed: start again.");
        game.Show("map-desk-changed");
        Assert.EndsWith("# More", Read("look/maps.txt"));
    }

    /// <param name="map">One where the enemies come from the other side, or one that only later players see.</param>
    /// <param name="moved">How many things move: the lamp consists of a house and its flame.</param>
    [Theory, InlineData("samplenight", "prop_2", 1), InlineData("deep", "map_3", 2)]
    public void Moving_a_thing_in_the_map_tool_leaves_all_others_where_they_stand(string map, string handle, int moved)
    {
        using var game = new PlayedGame();
        game.GoHome();
        MapDesk.Open(game, map, m_folder);
        Vector3[] before = PlacesOfThings();
        game.Driver.Drag(handle, new Vector2(-40f, 70f));

        // Things are paired by their order among the children, so the tool must keep that order.
        // The small threshold lets rounding pass.
        Assert.Equal(moved, before.Zip(PlacesOfThings())
            .Count(static place => Vector3.Distance(place.First, place.Second) > 0.01f));
    }

    [Fact]
    public void A_place_beyond_the_edge_of_the_map_is_read_back_as_it_was_written()
    {
        var map = new MapText(m_folder, "sample");
        map.Places[0].Pixel = new Vector2(-62f, -20f);
        Assert.True(map.TrySave());

        // A second MapText has to read the file again, so the negative numbers must survive both
        // writing and parsing.
        Assert.Equal(new Vector2(-62f, -20f), new MapText(m_folder, "sample").Places[0].Pixel);
    }

    static Vector3[] PlacesOfThings() => [.. SceneObject.FindAnywhere<GameScene>()!.Object.FindBelow("MapObject")!
        .Children.Select(static thing => thing.Place.LocalPosition)];

    string Read(string file) => File.ReadAllText(Path.Combine(m_folder, file));

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
