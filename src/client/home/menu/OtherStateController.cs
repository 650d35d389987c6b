namespace kvo.client.home;

/// <summary>The menu screens of the home: so far only how others ask for them.</summary>
public abstract class OtherStateController : WindowStateController
{
    public enum MainState { None = -1, Friend = 0, Picture = 1, Item = 2, Profile = 3, SubMenu = 4, Max = 5 }

    /// <param name="backToPrevState">Back leads to the page before it instead of home.</param>
    public sealed class StateCmd(MainState key, bool backToPrevState) : WindowStateManager.SceneStateCmd(eHomeStateData.Menu)
    {
        public MainState Key => key;
        public bool BackToPrevState => backToPrevState;
    }
}
