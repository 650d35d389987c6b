namespace kvo.database;

/// <summary>A story of a quest. Without a title it is called like the quest.</summary>
public sealed class MainStoryData : StoryData
{
    public int play_timing;
}
