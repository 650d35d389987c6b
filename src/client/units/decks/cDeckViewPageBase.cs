namespace kvo.client.units;

/// <summary>Base of the pages on which the player chooses units for a deck.</summary>
public abstract class cDeckViewPageBase : UnitChoicePage
{
    protected cDeckViewStateData StateData { get; private set; } = null!;

    /// <summary>The deck that the player looked at last. Pages change a copy, and the reply changes the deck.</summary>
    protected DeckData Deck { get; private set; } = null!;

    public void Setup(cDeckViewStateData stateData)
    {
        (StateData, Deck) = (stateData, UserData.Instance.GetFormationData().Chosen);
        SetupList();
    }

    /// <summary>Sends the deck, and closes the page when the server has accepted it.</summary>
    protected void Save(DeckData deck) => ServerAccessManager.Instance.UpdateTeam(deck, _ =>
    {
        if (IsAlive) Close();
    }, onError: null);
}
