/*
 * Checks the player's store of units: what it keeps when replies arrive, which units count as new,
 * locked, favourite or lent, and how a server record is read. Replies are imitated by calls of
 * SetUnitData or SetBomData, which merge into what is held. The first such call sets the starting
 * stock and marks nothing as new, so tests that need a new unit make two calls.
 */
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.player;

public sealed class UnitStoreTests() : PlayerTest([.. Tables, Unit(Card(1)), Unit(Card(2))])
{
    [Fact]
    public void Units_are_new_until_the_player_has_seen_them_or_others_arrive()
    {
        Player.SetUnitData([Unit(5, 1), Unit(6, 2)]);
        Assert.Equal("", NewOnes());

        // Unit 6 is known already, so 7 and 8 are the new ones. Unit 5 isn't named and is still
        // kept.
        Player.SetUnitData([Unit(6, 2), Unit(7, 2), Unit(8, 1)]);
        Assert.Equal("7 8", NewOnes());
        Assert.True(Player.HaveSeenFace(eBattleObjectType.Player, 7));
        Assert.Equal("8", NewOnes());

        // A further reply ends the mark of 8, though nobody has looked at it. Unit 5 changes from
        // card 1 to card 2, so three units now have card 2, and 5 is the first of them.
        Player.SetUnitData([Unit(5, 2)]);
        Assert.Equal("", NewOnes());
        Assert.Equal([5, 6, 7, 8], Player.GetAllUnitInvIds());
        Assert.Equal([2, 2, 2, 1], Player.GetAllCharaIds());
        Assert.Equal((3, 5), (Player.GetPossessUnitCount(2), Player.GetUnitIdToInvId(2)));
    }

    /// <summary>Lists of cards, such as those of a banner or a ticket, number their entries by card.</summary>
    [Fact]
    public void A_card_in_a_list_says_nothing_about_the_players_unit_with_the_same_number()
    {
        Player.SetUnitData([Unit(1, 1)]);
        Player.SetUnitData([new() { invId = 2, cardId = 1, isProtected = true }]);
        Player.GetFormationData().GetDeckData(1).SetSlots([2]);
        // Both icons carry id 2, but unit 2 has card 1. Icon(1) therefore means the player's unit,
        // and Icon(2) is just an entry of a list.
        cIconKeysDataUnit own = Icon(1), card = Icon(2);
        // Must return false and leave the mark alone, since the player's own unit is still
        // expected to be new two lines below.
        Assert.False(Player.HaveSeenFace(card));
        Assert.Equal((false, false, false), (Player.IsNewface(card), card.IsLocked, card.IsInDeck));
        Assert.Equal((true, true, true), (Player.IsNewface(own), own.IsLocked, own.IsInDeck));
        Assert.True(Player.HaveSeenFace(own));

        static cIconKeysDataUnit Icon(int card) =>
            new(eIconType.UnitList, GameDataFactory.Instance.CreatePlayerData(card)!, id: 2);
    }

    /// <summary>The second unit may be from a time when the clock was ahead.</summary>
    [Theory, InlineData(0, true), InlineData(-1, false), InlineData(30, false)]
    public void A_player_whose_units_all_arrived_today_is_new(int days, bool isNew)
    {
        // One unit is from today and the other is shifted. A single one from yesterday, or from 30
        // days ahead, is enough for the answer to be false.
        Player.SetUnitData([Since(5, 0), Since(6, days)]);
        Assert.Equal(isNew, Player.IsFirstDay);

        static PlayerUnit Since(int id, int days) => new(new api.PlayerUnit
        {
            instance_id = id, card_id = 1,
            created_at = GameCalendar.ToUnixSeconds(ClientTime.Now.AddDays(days)),
        });
    }

    [Fact]
    public void Support_units_are_marked_as_new_separately_from_units()
    {
        // The first list is the starting stock, so instance 2 of the second one is new, but not as
        // a unit with the same number.
        Player.SetBomData([Unit(1, 3)]);
        Player.SetBomData([Unit(2, 3)]);
        Assert.Equal((true, false),
            (Player.IsNewface((eBattleObjectType)42, 2), Player.IsNewface(eBattleObjectType.Player, 2)));
    }

    [Fact]
    public void A_locked_unit_stays_locked_after_further_replies()
    {
        var locked = new PlayerUnit(new api.PlayerUnit { instance_id = 5, card_id = 1, is_protected = true });
        Player.SetUnitData([locked, Unit(6, 2)]);
        // An instance that the player doesn't hold counts as not locked.
        Assert.Equal((true, false, false), (Player.IsLocked(5), Player.IsLocked(6), Player.IsLocked(99)));

        Player.UpdateLock(6, true);
        Assert.True(Player.IsLocked(6));
    }

    [Fact]
    public void The_home_shows_the_favourite_unit_or_the_first_one()
    {
        int changes = 0;
        Player.SubScribe(_ => changes++, Screen, UserData.Param.HomeUnit);
        // Without any unit there is nothing to show, and subscribers aren't told of a change.
        Player.UpdateHomeUnit();
        Assert.Equal((0, CharacterType.DrawIllust.None), (changes, Player.homeUnitDrawIllust));

        Player.SetUnitData([Unit(5, 1), Unit(6, 2)]);
        Player.HomePrefs.SetFavoriteUnitCard(2);
        Player.UpdateHomeUnit();
        Assert.Equal(6, Player.HomeUnitId.InvId);
        // A reply about the shown unit reaches HomeUnitId without another UpdateHomeUnit.
        Player.SetUnitData([new PlayerUnit { invId = 6, cardId = 2, skinId = 3 }]);
        Assert.Equal(3, Player.HomeUnitId.SkinId);

        // The player has no unit of card 77, so the first one, 5, is shown.
        Player.HomePrefs.SetFavoriteUnitCard(77);
        Player.UpdateHomeUnit();
        Assert.Equal((5, 2), (Player.HomeUnitId.InvId, changes));
    }

    [Fact]
    public void Empty_and_invalid_slots_for_lent_units_are_null()
    {
        Player.SetUnitData([Unit(12, 1)]);
        Assert.Equal([null, null, null], Player.GetLendUnits());

        // Slots keep their positions, with null for the empty 0 and the unknown 99.
        // GetPossUnitsFromInvIds leaves such ids out, so its result can be shorter than its input.
        Player.UpdateLendUnits([12, 0, 99]);
        Assert.Equal([12, null, null], Player.GetLendUnits().Select(static unit => unit?.InvId));
        Assert.Equal([12], Player.GetPossUnitsFromInvIds([12, 0, 99])!.Select(static unit => unit.InvId));
    }

    [Fact]
    public void A_costume_is_stored_once()
    {
        Player.AddSkin(1, 2);
        Player.AddSkin(1, 2);
        Player.AddSkin(1, 3);
        Assert.Equal([2, 3], Player.GetSkin(1)!.HaveSkinIds);
        // Without a costume id the question is whether the card has any costume at all.
        Assert.Equal((true, false, false), (Player.HasSkin(1, 3), Player.HasSkin(1, 4), Player.HasSkin(2)));
    }

    /// <summary>
    /// Instance 0 is read as -1. The primary skill counts from 1 and becomes an index from 0 to 2,
    /// so 0 gives 0, 3 gives 2, and 9 is held at 2. In flags, 1 unlocks the second skill and 2 the
    /// third. The active skill may be one that isn't unlocked, as the third row shows.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, "-1 0 10 False True")]
    [InlineData(7, 1, 1, "7 0 10 True False")]
    [InlineData(7, 3, 0, "7 2 30 False False")]
    [InlineData(7, 9, 0, "7 2 30 False False")]     // no fourth skill exists
    public void A_unit_is_read_from_the_servers_record(int instance, int skill, int flags, string expected)
    {
        var unit = new UnitBasisData(new PlayerUnit(new api.PlayerUnit
        {
            instance_id = instance,
            card_id = 1,
            primary_exskill = skill,
            flags = flags,
            exskill_lv = 10,
            exskill_lv_2 = 20,
            exskill_lv_3 = 30,
        }));

        Assert.Equal(expected,
            $"{unit.InvId} {unit.ActiveSkillIndex} {unit.Skills[unit.ActiveSkillIndex].Level} "
                + $"{unit.Skills[1].Unlocked} {unit.Skills[2].Unlocked}");
        // A record without an instance must still be usable for creating a unit.
        Assert.NotNull(GameDataFactory.Instance.CreatePlayerData(unit, isRental: false));
    }

    /// <summary>
    /// Asking IsNewface doesn't clear a mark, so this can be called repeatedly; HaveSeenFace is
    /// what clears it.
    /// </summary>
    static string NewOnes() =>
        string.Join(' ', Player.GetAllUnitInvIds().Where(static id => Player.IsNewface(eBattleObjectType.Player, id)));

    /// <summary>
    /// Takes two numbers, while Unit(Card(1)) in the constructor call means the inherited method
    /// that makes a table entry.
    /// </summary>
    static PlayerUnit Unit(int invId, int cardId) => new() { invId = invId, cardId = cardId };
}
