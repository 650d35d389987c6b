namespace kvo.client.flow;

/// <summary>The player's decks on somebody else's page, such as the one before a battle.</summary>
public interface IDeckView
{
    /// <param name="quest">For which the deck is wanted: not everywhere may units be borrowed.</param>
    void Setup(QuestData quest);
}
