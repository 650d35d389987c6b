using kvo.content.art;
using kvo.content.tables.sheets;

namespace kvo.content.tables.stories;

/// <summary>The files of the scenario player: a book for each scene, and one with all characters.</summary>
static class StoryBooks
{
    public static IEnumerable<GameAsset> Make(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        var people = new StoryPeople(art, book);
        var scenes = new StoryReader(art, book, people, errors).Read(Path.Combine(folder, "game", "stories"));
        return
        [
            new GameAsset("ScenarioChapter/config.chapter/config.chapter.asset", people.Cast),
            new GameAsset("ScenarioChapter/list.chapter/list.chapter.asset", new SceneList(book, scenes).Make()),
            .. scenes.Select(static scene => new GameAsset(SceneList.PathOf(scene), scene)),
        ];
    }
}
