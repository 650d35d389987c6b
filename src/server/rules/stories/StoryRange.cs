using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.stories;

namespace kvo.server.rules.stories;

static class StoryRange
{
    /// <summary>The stories of the category to which the page is limited.</summary>
    public static IEnumerable<Story> StoriesIn(this PlayerState player, Page page) =>
        page.Ranges is [var range] && Enum.TryParse(range, out eStoryCategory category)
            ? player.Stories.Where(story => StoryShelf.CategoryOf(story) == category)
            : throw Refusal.Invalid("there is no such page");
}
