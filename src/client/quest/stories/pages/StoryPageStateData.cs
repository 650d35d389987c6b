namespace kvo.client.quest;

/// <summary>What the story page shows.</summary>
public sealed class StoryPageStateData
{
    public StoryStateType.MainState Category { get; set; }

    /// <summary>The unit or islander to show; 0 for the last one.</summary>
    public int StoryTargetId { get; set; }
}
