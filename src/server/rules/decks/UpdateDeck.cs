/*
 * Checks a deck from the client and stores it as it was sent, then tells the tutorial and the
 * missions about its units. DeckSlots turns the slot texts into unit numbers for the checks, and
 * nothing is stored before the last of them has passed.
 */
using kvo.api;

namespace kvo.server.rules.decks;

/// <summary>Stores a deck, provided that the player has all of its units.</summary>
sealed class UpdateDeck : Rule<KvoUpdateCompositionRequest, UpdateCompositionResponse200Data>
{
    const int MaxLabel = 30;

    protected override UpdateCompositionResponse200Data Answer(KvoUpdateCompositionRequest request, Call call)
    {
        var deck = request.composition ?? throw Refusal.Invalid("there is no deck in the request");
        if (deck.section != "unit_deck") throw Refusal.Because("INVALID_COMPOSITION_SECTION");
        if (deck.no is < 1 or > WireLimits.Decks) throw Refusal.Because("COMPOSITION_CAPACITY_OVER");
        if (deck.label?.Length > MaxLabel) throw Refusal.Because("LABEL_TOO_LONG");

        var slots = DeckSlots.Parse(deck.slots) ?? throw Refusal.Because("SLOT_CAPACITY_OVER");
        // DeckSlots has already refused a place used twice; this refuses one unit in two places,
        // such as 0:15 and 1:15.
        if (slots.Units.Values.Distinct().Count() != slots.Units.Count) throw Refusal.Because("SLOT_NOT_UNIQUE");
        // Support unit 0 means that there is none, so it isn't looked up.
        if (!slots.Units.Values.All(call.Player.Units.Has)
            || slots.SupportUnit != 0 && !call.Player.SupportUnits.Has(slots.SupportUnit))
            throw Refusal.Because("SLOT_NOT_FILLED");

        call.Player.Decks.Put(deck);
        call.Tutorial.ChangeDeck(slots.Units);
        call.Missions.Reach("deck_size", slots.Units.Count);
        return new UpdateCompositionResponse200Data(0);
    }
}
