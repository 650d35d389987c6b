using kvo.api;
using kvo.database;
using kvo.server.rules.decks;

namespace kvo.server.rules.quests;

static class QuestRequests
{
    public static cQuestData FindQuest(this Call call, int id) =>
        call.Data.Quests.GetData(id) ?? throw Refusal.Because("INVALID_QUEST");

    /// <summary>Lists the player's own units in one of his decks.</summary>
    public static PlayerUnit[] Team(this Call call, string? section, int number)
    {
        if (section != "unit_deck" || call.Player.Decks.Find(number) is not { } deck
            || DeckSlots.Parse(deck.slots) is not { } slots)
            throw Refusal.Because("INVALID_STATEMENT");

        PlayerUnit[] team = [.. slots.Units.Values.Select(call.Player.Units.Find).OfType<PlayerUnit>()];
        return team.Length > 0 ? team : throw Refusal.Because("INVALID_STATEMENT");
    }
}
