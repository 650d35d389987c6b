namespace kvo.client.quest;

/// <summary>What the story page shows.</summary>
public sealed class StoryPageStateData
{
    public StoryStateType.MainState Category { get; set; }

    /// <summary>The unit or islander that is wanted; 0 for whoever was chosen last.</summary>
    public int StoryTargetId { get; set; }
}
