/*
 * Creates the deck list from its prefab and makes it the main page of the home's deck state, which
 * StateCmd selects.
 */
namespace kvo.client.units;

/// <summary>The deck screens of the home.</summary>
public sealed class DeckStateController : WindowStateController
{
    public sealed class StateCmd() : WindowStateManager.SceneStateCmd(eHomeStateData.Deck);

    const string TemplatePath = "UI/Unit/Unit_DeckList.prefab";
    const int Hierarchy = 10;

    /// <summary>
    /// The command isn't read, because StateCmd carries nothing beyond the state itself.
    /// </summary>
    public override void ActSubFunction(WindowStateManager.SceneStateCmd command) =>
        WindowPageManager.Instance.CreateWindowAsync<cUnitStatePageDeckList>(TemplatePath, page =>
        {
            page.Setup();
            ActChangeMainState(page, Hierarchy, isBackToHome: true, WindowPageManager.Adjunct.BackAndHeaderTitle);
        }, ignoreIfStateChanged: true);

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;
}
