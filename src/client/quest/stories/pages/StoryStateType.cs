namespace kvo.client.quest;

public static class StoryStateType
{
    /// <summary>The tabs of the story page; their buttons have the same numbers.</summary>
    public enum MainState { None = -1, Unit = 0, Other = 1, Main = 2 }
}
