namespace kvo.database;

/// <summary>A story of a quest. If it has no title, the quest's name is used.</summary>
public sealed class MainStoryData : StoryData
{
    public int play_timing;
}
