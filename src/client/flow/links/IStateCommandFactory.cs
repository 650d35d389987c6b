/*
 * Separates the choice of a target, made in StateCommandBuilder, from the creation of its scene
 * command, so the builder picks a quest, category or page without naming the concrete command
 * classes.
 */
namespace kvo.scene;

public interface IStateCommandFactory
{
    WindowStateManager.SceneStateCmd CreateHomeStateCommand(int addState);
    WindowStateManager.SceneStateCmd CreateFriendStateCommand();
    WindowStateManager.SceneStateCmd CreateUnitStateCommand();
    WindowStateManager.SceneStateCmd CreateQuestStateCommand(int questId, bool redirectToDeck);
    WindowStateManager.SceneStateCmd CreateQuestStateCommand(eQuestCategory questCategory);
    WindowStateManager.SceneStateCmd CreateGachaStateCommand(string? id);
    WindowStateManager.SceneStateCmd CreateShopStateCommand();
    WindowStateManager.SceneStateCmd CreateStoryStateCommand();
}
