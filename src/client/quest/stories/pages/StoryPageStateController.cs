/*
 * Turns a request to show stories into an open window page. A StateCmd naming a tab leads to the
 * character page, which becomes the main page of this state. That page gets a callback through
 * which it opens a unit's profile as a further page. Both pages are created asynchronously and are
 * set up in the creation callback before they are shown.
 */
namespace kvo.client.quest;

/// <summary>The story screens of the home: what units, islanders and the quests have to tell.</summary>
public sealed class StoryPageStateController : WindowStateController
{
    /// <param name="targetId">The unit or islander to begin with; 0 for none.</param>
    public sealed class StateCmd(StoryStateType.MainState targetMainState, int targetId)
        : WindowStateManager.SceneStateCmd(eHomeStateData.Story)
    {
        public StoryStateType.MainState MainState => targetMainState;
        public int StoryTargetId => targetId;
    }

    const string CharacterPath = "UI/Story/Story_Character.prefab", DetailPath = "UI/Story/Story_Detail.prefab";
    const int Hierarchy = 10;

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command)
    {
        // Other kinds of command, and a StateCmd whose tab is None, open nothing.
        if (command is StateCmd { MainState: not StoryStateType.MainState.None } wanted) SelectCharacterStory(wanted);
    }

    void SelectCharacterStory(StateCmd command) =>
        WindowPageManager.Instance.CreateWindowAsync<StoryPageStateCharacter>(CharacterPath, page =>
        {
            // The delegate's parameter type picks the overload that takes a unit, not the one that
            // takes a command.
            page.OnProfileAction = SelectCharacterStory;
            page.Setup(new StoryPageStateData { Category = command.MainState, StoryTargetId = command.StoryTargetId });
            ActChangeMainState(page, Hierarchy, isBackToHome: true, WindowPageManager.Adjunct.BackAndHeaderTitle);
        }, ignoreIfStateChanged: true);

    static void SelectCharacterStory(cIconKeysDataUnit unit) =>
        WindowPageManager.Instance.CreateWindowAsync<StoryPageStateDetail>(DetailPath, page =>
        {
            page.Setup(new StoryPageStateDetailData(unit));
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                WindowPageController.ParentType.State);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);
}
