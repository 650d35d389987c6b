using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.stories;

/// <summary>
/// The stories that a player can read. The id of a story is "story.", its category, its owner and its number.
/// </summary>
public sealed class StoryShelf(Call call)
{
    public static string IdOf(StoryData story) => $"story.{story.story_category}.{story.story_id}.{story.id}";

    public static eStoryCategory CategoryOf(Story story) => (eStoryCategory)int.Parse(story.id!.Split('.')[1]);

    public StoryData? Find(int category, int number) => TableOf((eStoryCategory)category)
        .FirstOrDefault(story => story.story_category == category && story.id == number);

    /// <summary>Unlocks the stories of a quest at its first victory.</summary>
    public void OpenQuest(int quest)
    {
        foreach (var story in TableOf(eStoryCategory.Main).Concat(TableOf(eStoryCategory.Event))
            .Where(story => story.story_id == $"{quest}"))
            Open(story);
    }

    public void Open(StoryData story)
    {
        string id = IdOf(story);
        if (!call.Player.Stories.Has(id)) call.Player.Stories.Put(new Story(id, false));
    }

    /// <summary>Remembers that a story was read. False if it was read before or isn't unlocked.</summary>
    public bool Read(StoryData story)
    {
        string id = IdOf(story);
        if (call.Player.Stories.Find(id) is not { is_already_read: false }) return false;

        call.Player.Stories.Put(new Story(id, true));
        return true;
    }

    /// <summary>Unlocks the stories that the player's units can tell as they are now.</summary>
    public void UnlockForUnits()
    {
        var levels = call.Player.Units.ToDictionary(unit => $"{unit.card_id}", unit => unit.r_unit_lv);
        foreach (var story in call.Data.UnitStories.table)
        {
            if (levels.TryGetValue(story.story_id, out int level) && story.IsOverLevel(level) && HasRequiredItem(story))
                Open(story);
        }
    }

    bool HasRequiredItem(UnitStoryData story) =>
        !story.IsRequestItem
            || call.Player.Items.Find(Resources.Id(story.requireItemCategory, story.requireItemName))?.val > 0;

    IEnumerable<StoryData> TableOf(eStoryCategory category) => category switch
    {
        eStoryCategory.Main => call.Data.MainStories.table,
        eStoryCategory.Event => call.Data.EventStories.table,
        eStoryCategory.Other => call.Data.OtherStories.table,
        eStoryCategory.Unit or eStoryCategory.Costume => call.Data.UnitStories.table,
        _ => [],
    };
}
