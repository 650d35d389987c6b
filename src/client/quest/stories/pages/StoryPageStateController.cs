namespace kvo.client.quest;

/// <summary>The story screens of the home: so far only how others ask for them.</summary>
public abstract class StoryPageStateController : WindowStateController
{
    /// <param name="targetId">The unit or character to begin with; 0 for none.</param>
    public sealed class StateCmd(StoryStateType.MainState targetMainState, int targetId)
        : WindowStateManager.SceneStateCmd(eHomeStateData.Story)
    {
        public StoryStateType.MainState MainState => targetMainState;
        public int StoryTargetId => targetId;
    }
}

public static class StoryStateType
{
    public enum MainState { None = -1, Unit = 0 }
}
