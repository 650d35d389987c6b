/*
 * Compares what the steps of the stories need, given the cast, with the files that the build plans
 * for each hosted bundle, and expects nothing to be missing.
 */
using kvo.client;
using kvo.client.quest;
using kvo.content.builder;
using kvo.content.tables;
using kvo.content.tests.tables;
using kvo.engine.scenario;

namespace kvo.content.tests.builder;

public sealed class StoryFilesTests
{
    [Fact]
    public void Every_picture_figure_and_sound_of_a_story_is_built()
    {
        var built = ContentBuild.Plan(new BuildFolders(TestContent.Real, "", "")).Hosted.ToDictionary(
            bundle => bundle.Name, bundle => bundle.Files.Select(file => NameOf(file.Path)).ToHashSet());
        var assets = GameTables.Build(TestContent.Real).Select(asset => asset.Data).ToList();
        var cast = assets.OfType<ScenarioCast>().Single();
        var needs = assets.OfType<ScenarioBook>().SelectMany(book => book.steps).SelectMany(step => step.NeedsOf(cast))
            .Distinct().ToList();

        // Without needs, nothing could be missing below and the test would prove nothing.
        Assert.NotEmpty(needs);
        // A path that can't be split, an unknown bundle (null != true) and a file that its bundle
        // lacks count as missing.
        var missing = needs.Select(need => ExpandRendanFileAssetBase.ConvertKVOPath(need.Path, need.Type))
            .Where(path => AssetPath.Split(path) is not { } place
                || built.GetValueOrDefault(place.Bundle)?.Contains(NameOf(place.File)) != true).ToList();
        Assert.Empty(missing);
    }

    static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);
}
