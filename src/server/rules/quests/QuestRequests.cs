using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules.decks;

namespace kvo.server.rules.quests;

static class QuestRequests
{
    public static cQuestData FindQuest(this Call call, int id) =>
        call.Data.Quests.GetData(id) ?? throw Refusal.Because("INVALID_QUEST");

    /// <summary>The player's own units in a deck, which may be empty.</summary>
    public static PlayerUnit[] UnitsOf(this Call call, string? section, int number)
    {
        if (section != "unit_deck") throw Refusal.Because("INVALID_STATEMENT");

        return DeckSlots.Parse(call.Player.Decks.Find(number)?.slots) is { } slots
            ? [.. slots.Units.Values.Select(call.Player.Units.Find).OfType<PlayerUnit>()]
            : [];
    }

    /// <summary>The player's own units that went into a battle.</summary>
    public static PlayerUnit[] UnitsOf(this Call call, QuestRun run) =>
        [.. run.Units.Select(call.Player.Units.Find).OfType<PlayerUnit>()];
}
