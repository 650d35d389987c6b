namespace kvo.client.player;

/// <summary>A story that the player has unlocked.</summary>
public sealed class Story(eStoryCategory category, int id, string storyId)
{
    public eStoryCategory Category => category;

    /// <summary>The id of its row in the table of its category.</summary>
    public int Id => id;

    /// <summary>The owner of the story: a quest, a unit's card or another character.</summary>
    public string StoryId => storyId;

    public bool IsUnlocked { get; set; }
    public bool IsAlreadyRead { get; set; }
}
