namespace kvo.client.flow;

/// <summary>Shows the player's decks on another page, such as the one before a battle.</summary>
public interface IDeckView
{
    /// <param name="quest">The quest for which the deck is needed: units can't be borrowed for every quest.</param>
    void Setup(QuestData quest);
}
