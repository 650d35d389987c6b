using System.Numerics;
using kvo.app.workshop;
using kvo.app.workshop.maps;

namespace kvo.journeys;

public sealed class MapDeskJourney : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-maps").FullName;

    [Fact]
    public void Moving_a_circle_in_the_map_tool_changes_only_its_places_in_the_files()
    {
        foreach (string file in Directory.EnumerateFiles(SourceFolder.Content, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetExtension(file) is ".txt" or ".tsv"))
        {
            string copy = Path.Combine(m_folder, Path.GetRelativePath(SourceFolder.Content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        string map = Read("look/maps.txt"), stages = Read("game/stages.tsv");
        using var game = new PlayedGame();
        game.GoHome();
        MapDesk.Open(game, "sample", m_folder);
        game.Driver.Drag("near_3", new Vector2(40f, 70f));
        game.Show("map-desk");

        Assert.Equal(map.Replace("752,350", "792,280"), Read("look/maps.txt"));
        Assert.Equal(stages.Replace("Near\t752,350", "Near\t792,280"), Read("game/stages.tsv"));
    }

    string Read(string file) => File.ReadAllText(Path.Combine(m_folder, file));

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
