/*
 * Hosts the deck view with a fresh state, and starts its tutorial step only when the page has
 * finished opening.
 */
namespace kvo.client.units;

/// <summary>The first page of the tab for decks.</summary>
public sealed class cUnitStatePageDeckList : WindowCreatePage
{
    [Template] HomeDeckViewController m_deckView = null!;

    public void Setup()
    {
        KeepFooter();
        m_deckView.Setup(new cDeckViewStateData());
        AddFinishOpenFunction(m_deckView.TutorialStepAction);
    }

    void KeepFooter()
    {
        if (SceneChanger.Instance.GetNowScene() is not HomeScene home) return;

        // The footer is asked to show both when this page appears and when it goes.
        AddOnEnableFunction(() => home.Footer.PlayShowAnimation(true));
        AddOnDisableFunction(() => home.Footer.PlayShowAnimation(true));
    }
}
