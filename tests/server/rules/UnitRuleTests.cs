/*
 * Checks the rules for growing and equipping units: experience, gear, class changes, skills,
 * abilities, awakening and costumes. Most tests use the small sample data and its first unit,
 * while the one about making equipment opens a game with the real data. The usual path is to give
 * items, send a request, and compare the unit and the remaining items; refusals are compared by
 * their word. Many steps build on the state left by earlier ones in the same test.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.tests.rules;

public sealed class UnitRuleTests : IDisposable
{
    const string Fireflies = "wallet.unit_exp.firefly_s";

    readonly TestGame m_game = new(new SampleData());

    /// <summary>
    /// An SR unit with 140 experience from the tutorial. Each level needs 100, and the highest is 35.
    /// </summary>
    PlayerUnit Unit => m_game.Player.Units.First();

    /// <summary>
    /// Unit and Id read the player's data on each use, so assertions after a request see the new
    /// state.
    /// </summary>
    int Id => Unit.instance_id;

    [Theory]
    [InlineData(3, 440, 5)]
    [InlineData(33, 3400, 35)] // 3440 would reach beyond the top
    public void Fireflies_raise_a_unit_up_to_the_highest_level_of_its_class(int count, int experience, int level)
    {
        m_game.Give(Fireflies, 100);
        // The same item is split over two orders, so the counts of both must be added up.
        var unit =
            m_game.Ask<EnhanceUnitResponse200Data>(new KvoEnhanceUnitRequest(Id,
                [new ResourceOrder(Fireflies, 1), new ResourceOrder(Fireflies, count - 1)])).unit!;
        Assert.Equal((experience, level), (unit.t_exp, unit.r_unit_lv));
        // The player starts with 5 and gets 100 more. After using 3, 102 are left, and the
        // reported change carries this new total, not the difference.
        Assert.Equal(105 - count, m_game.Count(Fireflies));
        Assert.Equal(105 - count, m_game.Changes!.wallet!.Single().data!.Single().val);
        if (level < 35) return;

        // Anything more would be used up without an effect.
        Assert.Equal("HAS_CANT_CONSUMABLE_MATERIAL",
            m_game.Refusal(new KvoEnhanceUnitRequest(Id, [new ResourceOrder(Fireflies, 1)])));
    }

    [Theory]
    [InlineData(Fireflies, 6, "NOT_ENOUGH_MATERIAL")]
    [InlineData(Fireflies, 0, "HAS_INVALID_MATERIAL")]
    [InlineData(Fireflies, -1, "HAS_INVALID_MATERIAL")]
    [InlineData("wallet.point.gold", 1, "HAS_INVALID_MATERIAL")]
    public void A_unit_can_be_raised_only_with_fireflies_that_the_player_has(string rid, int count, string word)
    {
        // The first order alone would be valid. The request must be refused as a whole, so the
        // count of 5 and the experience of 140 stay as they were.
        Assert.Equal(word,
            m_game.Refusal(
                new KvoEnhanceUnitRequest(Id, [new ResourceOrder(Fireflies, 1), new ResourceOrder(rid, count)])));
        Assert.Equal((5, 140), (m_game.Count(Fireflies), Unit.t_exp));
        Assert.Equal("invalid", m_game.Refusal(new KvoEnhanceUnitRequest(99, [new ResourceOrder(Fireflies, 1)])));
    }

    [Fact]
    public void Each_kind_of_equipment_is_made_once_before_any_is_made_twice()
    {
        const int Haru = 1, Mio = 8;
        const string Cloth = "item.equip_shard.cloth";
        // Several units need boots, hats and capes, which cost two pieces of cloth. Haru has changed his class, and his
        // boots cost five.
        using var game = TestGame.Real();
        game.Arrange(static call =>
        {
            call.Units.Add(Mio);
            call.Player.Units.Change(call.Units.OfCard(Haru)!.instance_id).rank = 1;
        });
        int unit = game.Player.Units.First().instance_id;
        // Cloth arrives one piece at a time. At 2, 4 and 6 pieces a cheap item is made, leaving
        // none. From the seventh on it is saved for the boots that cost five, which are made at
        // 11. Making a second cheap item at 8 would leave 0 instead of the expected 2.
        for (int cloth = 1; cloth <= 11; cloth++)
        {
            game.Give(Cloth, 1);
            game.Do(new KvoProtectUnitRequest([unit], []));
            Assert.Equal(cloth <= 6 ? cloth % 2 : (cloth - 6) % 5, game.Count(Cloth));
        }
        Assert.Equal([1, 1, 1, 1, 0], ((string[])["item.equip.205", "item.equip.104", "item.equip.108",
            "item.equip.105", Cloth]).Select(game.Count));
    }

    [Fact]
    public void A_class_change_needs_the_highest_level_all_equipment_and_the_price()
    {
        Assert.Equal("CONDITIONS_VIOLATION", m_game.Refusal(new KvoUpgradeUnitRequest(Id)));

        // Two slots need ore and two need wood. Four units could wear that much, and each piece of gear uses its
        // materials.
        m_game.Arrange(call => call.Units.Train(call.Player.Units.Change(Id), 9999));
        m_game.Give("item.equip_shard.ore", 5);
        m_game.Give("item.equip_shard.wood", 6);
        m_game.Do(new KvoProtectUnitRequest([Id], [])); // gear is made at the end of any request that changed a unit
        // Two pieces of gear 11 use four of the five ore. The last one isn't enough for another
        // piece, though other units could wear it.
        Assert.Equal((2, 1), (m_game.Count("item.equip.11"), m_game.Count("item.equip_shard.ore")));

        Assert.Equal("DISPROP_GEAR", m_game.Refusal(new KvoEquipGearRequest(Id, [new GearSlot("A", 12)])));
        // Slots A and D take gear 11, B and C take gear 12, which is why 12 was refused for A
        // above.
        foreach (var (slot, gear) in (List<(string, int)>)[("A", 11), ("B", 12), ("C", 12), ("D", 11)])
            m_game.Do(new KvoEquipGearRequest(Id, [new GearSlot(slot, gear)]));
        // Slot A is filled already, and a filled slot takes no second piece.
        Assert.Equal("INVALID_GEAR_SLOT", m_game.Refusal(new KvoEquipGearRequest(Id, [new GearSlot("A", 11)])));

        int gold = m_game.Count(Resources.Gold);
        var unit = m_game.Ask<UpgradeUnitResponse200Data>(new KvoUpgradeUnitRequest(Id)).unit!;
        // The class change raises the rank and empties the gear slots but keeps the level.
        Assert.Equal((1, 0, 35), (unit.rank, unit.gear_set!.A, unit.r_unit_lv));
        Assert.Equal(gold - 2000, m_game.Count(Resources.Gold));
        Assert.Equal("THERE_NO_UPGRADE", m_game.Refusal(new KvoUpgradeUnitRequest(Id)));
    }

    [Fact]
    public void One_piece_of_equipment_fills_one_slot()
    {
        m_game.Give("item.equip.11", 1);
        m_game.Do(new KvoEquipGearRequest(Id, [new GearSlot("A", 11)]));
        // Slot D would accept this gear, but the only piece went into slot A. The refusal leaves D
        // empty.
        Assert.Equal("NOT_ENOUGH_MATERIAL", m_game.Refusal(new KvoEquipGearRequest(Id, [new GearSlot("D", 11)])));
        Assert.Equal((11, 0, 0), (Unit.gear_set!.A, Unit.gear_set.D, m_game.Count("item.equip.11")));
    }

    [Fact]
    public void A_key_unlocks_the_second_skill_and_feathers_raise_its_level()
    {
        m_game.Give("wallet.material.feather", 3);
        // Feathers alone don't help: until the key has arrived, the second skill can be neither
        // raised nor equipped.
        Assert.Equal("invalid", m_game.Refusal(new KvoEnhanceUnitExSkillRequest(Id, 2)));
        Assert.Equal("INVALID_SKILL_SLOT", m_game.Refusal(new KvoEquipExSkillRequest(Id, 2, "primary")));

        m_game.Arrange(call => call.Delivery.Give("item.exskill_key.1-2", 1));
        Assert.Equal(2,
            m_game.Ask<EnhanceUnitExSkillResponse200Data>(new KvoEnhanceUnitExSkillRequest(Id, 2)).unit!.exskill_lv_2);
        // The two raises together use up the three feathers, and level 3 is the top.
        Assert.Equal(3,
            m_game.Ask<EnhanceUnitExSkillResponse200Data>(new KvoEnhanceUnitExSkillRequest(Id, 2)).unit!.exskill_lv_2);
        Assert.Equal(0, m_game.Count("wallet.material.feather"));
        Assert.Equal("ALREADY_MAX_LEVEL", m_game.Refusal(new KvoEnhanceUnitExSkillRequest(Id, 2)));

        m_game.Do(new KvoEquipExSkillRequest(Id, 2, "rental"));
        // Equipping the second skill as rental leaves the primary one as it was.
        Assert.Equal((1, 2), (Unit.primary_exskill, Unit.rental_exskill));
    }

    [Fact]
    public void A_key_is_kept_until_the_player_gets_its_unit()
    {
        // The player doesn't own unit 17 yet, so the key has nothing to unlock and stays among the
        // items.
        m_game.Arrange(call => call.Delivery.Give("item.exskill_key.17-3", 1));
        Assert.Equal(1, m_game.Count("item.exskill_key.17-3"));
        // Receiving the unit applies the waiting key at once, which shows in the flags of the new
        // unit, and uses the key up.
        m_game.Arrange(call => Assert.Equal(2, call.Delivery.GiveUnit(17).Unit.flags));
        Assert.Equal(0, m_game.Count("item.exskill_key.17-3"));
    }

    [Fact]
    public void Abilities_are_taken_from_the_players_items_and_returned_to_them()
    {
        m_game.Give("skill.attachable.41", 1);
        m_game.Give("skill.attachable.42", 1);
        m_game.Do(new KvoAttachSkillRequest(Id, 1, "skill.attachable.41"));
        // The slot is still occupied. The new ability replaces the old one, which goes back to the
        // items.
        m_game.Do(new KvoAttachSkillRequest(Id, 1, "skill.attachable.42"));
        Assert.Equal((42, 1, 0),
            (Unit.aa!.s1, m_game.Count("skill.attachable.41"), m_game.Count("skill.attachable.42")));

        // unlocked by a class change
        Assert.Equal("INVALID_SKILL_SLOT", m_game.Refusal(new KvoAttachSkillRequest(Id, 2, "skill.attachable.41")));
        // Ability 42 is already on the unit and none is left among the items.
        Assert.Equal("DISPROP_SKILL", m_game.Refusal(new KvoAttachSkillRequest(Id, 1, "skill.attachable.42")));
        m_game.Give("skill.attachable.43", 1); // for another class
        Assert.Equal("DISPROP_SKILL", m_game.Refusal(new KvoAttachSkillRequest(Id, 1, "skill.attachable.43")));
        m_game.Do(new KvoDetachSkillRequest(Id, 1));
        Assert.Equal((0, 1), (Unit.aa!.s1, m_game.Count("skill.attachable.42")));
        // The slot is empty now, so there is nothing to detach.
        Assert.Equal("INVALID_SKILL_SLOT", m_game.Refusal(new KvoDetachSkillRequest(Id, 1)));
    }

    [Fact]
    public void A_unit_that_is_received_again_gives_awakening_points_and_then_seeds()
    {
        // Seven more copies of a unit the player has: they end as 5 points and 70 seeds, which
        // fits one point for each of the first five and 35 seeds for each of the other two.
        m_game.Arrange(call => call.Delivery.Give("unit.1", 7));
        Assert.Equal((5, 70), (Unit.upa!.all_pt, m_game.Count(Resources.Seeds)));

        m_game.Ask<AwakeningUnitResponse200Data>(new KvoAwakeningUnitRequest(Id, [2, 4]));
        // Slot 4 is taken already. The refused request must leave the chosen slots 2 and 4
        // untouched.
        Assert.Equal("HAS_INVALID_SLOT", m_game.Refusal(new KvoAwakeningUnitRequest(Id, [4])));
        Assert.Equal([2, 4], Unit.upa!.skills!);

        int gold = m_game.Count(Resources.Gold);
        // An empty list takes all awakenings back for 500 gold. Asking again is refused, since
        // nothing is left to take back.
        m_game.Ask<AwakeningUnitResponse200Data>(new KvoAwakeningUnitRequest(Id, []));
        Assert.Equal((0, gold - 500), (Unit.upa!.used_pt, m_game.Count(Resources.Gold)));
        Assert.Equal("ALREADY_EMPTY_SLOT", m_game.Refusal(new KvoAwakeningUnitRequest(Id, [])));
    }

    [Fact]
    public void Only_costumes_that_the_player_owns_can_be_worn()
    {
        Assert.Equal("HAS_INVALID_SKIN_NO", m_game.Refusal(new KvoEquipSkinRequest(Id, 1)));
        m_game.Arrange(call => call.Delivery.Give("item.unit_skin.1_1", 1));
        m_game.Ask<EquipSkinResponse200Data>(new KvoEquipSkinRequest(Id, 1));
        Assert.Equal(1, Unit.skin);
        Assert.Equal([1], m_game.Ask<GetSkinAllResponse200Data>(new KvoGetSkinAllRequest(0)).skins!.Single().skins!);
    }

    public void Dispose() => m_game.Dispose();
}
