/*
 * Creates the concrete scene commands that StateCommandBuilder asks for. Unit, shop and story come
 * from HomeTabs, so a link opens them just as their tab does. Each call returns a new command, so
 * setting its Option affects no other.
 */
namespace kvo.scene;

public sealed class StateCommandFactory : IStateCommandFactory
{
    /// <summary>
    /// The cast isn't checked, so the numbers used by callers have to match
    /// HomeStateController.AddState.
    /// </summary>
    public WindowStateManager.SceneStateCmd CreateHomeStateCommand(int addState) =>
        new HomeStateController.StateCmd((HomeStateController.AddState)addState);
    public WindowStateManager.SceneStateCmd CreateFriendStateCommand() =>
        new OtherStateController.StateCmd(OtherStateController.MainState.Friend, false);
    /// <summary>
    /// Relies on the entry in HomeTabs; without it, null would be returned.
    /// </summary>
    public WindowStateManager.SceneStateCmd CreateUnitStateCommand() => HomeTabs.CommandOf(eHomeStateData.Unit)!;
    public WindowStateManager.SceneStateCmd CreateQuestStateCommand(int questId, bool redirectToDeck) =>
        new QuestStateController.StateCmd(questId, redirectToDeck);
    public WindowStateManager.SceneStateCmd CreateQuestStateCommand(eQuestCategory questCategory) =>
        new QuestStateController.StateCmd(questCategory);
    public WindowStateManager.SceneStateCmd CreateGachaStateCommand(string? id) =>
        new GachaStateController.StateCmd(id);
    public WindowStateManager.SceneStateCmd CreateShopStateCommand() => HomeTabs.CommandOf(eHomeStateData.Shop)!;
    public WindowStateManager.SceneStateCmd CreateStoryStateCommand() => HomeTabs.CommandOf(eHomeStateData.Story)!;
}
