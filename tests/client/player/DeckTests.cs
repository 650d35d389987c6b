/*
 * Tests the places of a deck, both on a single DeckData and within the player's formations. Team
 * builds a deck as the server describes it, with texts such as "3:22" for unit 22 at index 3 and
 * "B0:7" for bom 7. Deck fills one directly from ids, and Slots writes its ten places as one text,
 * with 0 for an empty place.
 */
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.player;

public sealed class DeckTests() : PlayerTest([.. Tables, Unit(Card(1))])
{
    [Fact]
    public void A_deck_is_read_from_texts_and_invalid_places_are_ignored()
    {
        // Five of the eight texts are refused, with one complaint each: "x" has no colon, "4:" no
        // id, 12 and -1 lie outside the indexes 0 to 9, and "two" is no number.
        Player.SetFormationData([Team(2, "", "0:15", "3:22", "x", "4:", "12:5", "-1:5", "1:two", "B0:7")]);

        var deck = Player.GetFormationData().GetDeckData(2);
        // The gap between indexes 0 and 3 stays when a deck is read. An empty label gives a name
        // built from the deck's number.
        Assert.Equal(("15 0 0 22 0 0 0 0 0 0", 7, "チーム2"), (Slots(deck), deck.GetBom(), deck.DeckName));
        Assert.Equal(5, Complaints.Count);

        Player.SetFormationData([Team(2, "赤", [])]);
        Assert.Equal(("0 0 0 0 0 0 0 0 0 0", 0, "赤", true),
            (Slots(deck), deck.GetBom(), deck.DeckName, deck.IsEmpty()));
    }

    /// <summary>
    /// The deck starts as 5, 6, 8. Index 7 lies behind the last unit, so 9 moves up to index 3. The
    /// id 0 empties a place, and the indexes 10 and -1 change nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 6, "5 8 0 0 0 0 0 0 0 0")]       // once more: it goes
    [InlineData(0, 8, "6 8 0 0 0 0 0 0 0 0")]       // stands elsewhere: the slot is cleared
    [InlineData(7, 9, "5 6 8 9 0 0 0 0 0 0")]
    [InlineData(1, 0, "5 8 0 0 0 0 0 0 0 0")]
    [InlineData(10, 9, "5 6 8 0 0 0 0 0 0 0")]
    [InlineData(-1, 9, "5 6 8 0 0 0 0 0 0 0")]
    public void Units_behind_an_emptied_place_move_up(int slot, int id, string expected)
    {
        var deck = Deck(5, 6, 8);
        deck.SetSlot(slot, id);
        Assert.Equal(expected, Slots(deck));
    }

    [Fact]
    public void Choosing_a_unit_adds_it_to_the_deck_or_removes_it()
    {
        var deck = Deck(5, 0, 8);
        Assert.True(deck.SwitchSlot(9));
        Assert.True(deck.SwitchSlot(5));
        // The gap was closed and 9 put behind 8 before 5 was removed; had 9 filled the gap, the
        // result would be 9, 8.
        Assert.Equal("8 9 0 0 0 0 0 0 0 0", Slots(deck));

        var full = Deck(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11);
        // The eleventh id found no place. The calls run from left to right: 12 is refused by the
        // full deck, then 10 is removed.
        Assert.Equal((true, false, true), (full.IsMaxFormation(), full.SwitchSlot(12), full.SwitchSlot(10)));
        Assert.Equal("1 2 3 4 5 6 7 8 9 0", Slots(full));
    }

    [Fact]
    public void The_average_level_of_a_deck_ignores_missing_units()
    {
        Player.SetUnitData(
            [new PlayerUnit { invId = 1, cardId = 1, totalExp = 900 },
            new PlayerUnit { invId = 2, cardId = 1, totalExp = 900 },
            new PlayerUnit { invId = 3, cardId = 1, totalExp = 1000 }]);

        // The empty place and unit 99, which the player does not have, are left out. A deck
        // without any known unit gives 0.
        Assert.Equal((10, 0), (Deck(1, 2, 0, 3, 99).GetAvgLevel(), Deck(99).GetAvgLevel()));
        Assert.Equal((true, false), (Deck(3).ContainsUnitCard(1), Deck(3).ContainsUnitCard(0)));
    }

    [Fact]
    public void A_unit_is_found_in_one_deck_or_in_all()
    {
        Player.SetFormationData([Team(1, "", "0:5", "B0:7"), Team(2, "", "0:6")]);

        // Deck 0 stands for a search in all decks. Boms and units are told apart, so 7 is found
        // only as a bom.
        Assert.True(Player.IsFormationSetted(7, isBom: true, deckId: 0));
        Assert.False(Player.IsFormationSetted(7, isBom: false, deckId: 0));
        Assert.True(Player.IsFormationSetted(6, isBom: false, deckId: 0));
        Assert.False(Player.IsFormationSetted(6, isBom: false, deckId: 1));
        Assert.Empty(Player.GetFormationData().GetOrganizedUnitIds(9));
        Assert.Equal([1, 2], Player.GetFormationData().GetAllRegistKey());
    }

    static PlayerTeam Team(int no, string label, params string[] slots) =>
        new(new api.Composition { no = no, label = label, slots = slots });

    static DeckData Deck(params int[] ids)
    {
        var deck = new DeckData(1);
        deck.SetSlots(ids);
        return deck;
    }

    static string Slots(DeckData deck) => string.Join(' ', deck.GetSlots());
}
