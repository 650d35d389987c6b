/*
 * Checks the numbers a unit gets from its card, class, experience, attached abilities, people and
 * gear. The constructor passes a small set of master tables to PlayerTest, and Made turns a card
 * id with optional extras into a PlayerData through GameDataFactory, so the expected numbers
 * follow from those rows. Abilities with Timing.Status already count in a freshly made unit, while
 * those with Timing.Organize are checked after ApplyOrganizationBuff has seen the whole deck. A
 * changed row therefore moves the results of several tests at once.
 */
using Filter;
using ServerData;
using static kvo.client.tests.player.SmallWorld;
using Range = kvo.database.TalentDefine.RangeType;
using Timing = kvo.database.TalentDefine.TriggerTiming;

namespace kvo.client.tests.player;

/// <summary>The values of a unit: from its card, its class, its level, its abilities and its equipment.</summary>
public sealed class UnitValueTests() : PlayerTest(
[
    .. Tables,
    Unit(Card(1)), Unit(Card(2, ArcherClass, SR, Owl, Water)), Unit(Card(3, rarity: 4)),
    Unit(Card(4, ability: [10, 11])),
    Table(MasterDataTables.FILE_NAME_ABILITY_DATA, new cAbilityDataTable
    {
        table =
        [
            new() { id = 9, name = "people",
                talentList = [Buff(eBuffType.LifeRatePlus, 50, Timing.Status, Range.Owner)] },
            new() { id = 10, name = "captain",
                talentList =
                [Buff(eBuffType.PowerActualPlus, 7, Timing.Organize, Range.FriendAll,
                    cAbilityTrigger.Create((int)eTalentCondType.Tribe, Fox, null))] },
            new() { id = 11, name = "loner",
                talentList = [Buff(eBuffType.PowerRatePlus, 100, Timing.Organize, Range.Owner)] },
        ],
    }),
    Table(MasterDataTables.FILE_NAME_ABILITY_ATTACH_DATA, new cAttachAbilityDataTable
    {
        table =
        [
            Sub(1, "力 I", 2, 10), Sub(2, "力 II", 3, 20), Sub(3, "力 III", 3, 30), Sub(4, "命", 1, 0),
            new() { id = 5, name = "狐火", restrictionForTribe = Fox, restrictionForClass = Guard },
        ],
    }),
    Table(MasterDataTables.FILE_NAME_EQUIPMENT_FILE, new cEquipmentTable
    {
        table =
            [new() { id = 1, rarity = 1, item_id = "item.equip.1", max_level = 5, min_life = 10, max_life = 15,
            min_power = -3, max_power = -3 }],
    }),
    Table(MasterDataTables.FILE_NAME_EQUIPMENT_COST_EXP_TABLE,
        new cEquipmentCostExpTable { table = [
        new() { rarity = 1, expTable = [0, 10, 20, 30, 40, 50, 60, 70, 80, 90] }] }),
    Table(MasterDataTables.FILE_NAME_EQUIPMENT_RANK_PATTERN,
        new cEquipmentRankPatternTable { table = [
        new() { id = 1, pattern = ["item.equip.1", "item.equip.1", "item.equip.1", "item.equip.1"] }] }),
])
{
    // The rate picks a point between min and max, and the percentage is applied to the unrounded
    // result. Fractions are cut off towards zero, not towards the smaller number: -10 to -5 at one
    // half is -7.5 and becomes -7. A range that runs downwards, such as 10 to 5, is valid too.
    [Theory]
    [InlineData(100, 200, 0f, 120, 120)]
    [InlineData(100, 200, 0.98f, 100, 198)]
    [InlineData(101, 202, 0.5f, 33, 49)]     // 151.5 of which 33 %: 49.995
    [InlineData(10, 5, 0.5f, 100, 7)]
    [InlineData(-10, -5, 0.5f, 100, -7)]
    public void A_units_value_lies_between_the_limits_of_its_class_and_is_rounded_down(int min, int max,
        float rate, int percent, int expected) =>
        Assert.Equal(expected, PlayerData.CalcBaseParam(min, max, rate, percent));

    // A level takes 100 experience in these rows, so 2450 is level 25 with 50 missing to 2500.
    // Life is 100 plus 100 times (level - 1) / maximum level, hence 148 at level 25 of 50.
    // Experience beyond the limit is ignored: 9000 stays at level 50, or at 60 with rank 1, where
    // 59/60 gives 198.33 and so 198.
    [Theory]
    [InlineData(0, 0, 1, 50, 100, 100)]
    [InlineData(2450, 0, 25, 50, 148, 50)]      // 24 of 50 ways up
    [InlineData(4900, 0, 50, 50, 198, 0)]       // not 200, even at the top
    [InlineData(9000, 0, 50, 50, 198, 0)]
    [InlineData(9000, 1, 60, 60, 198, 0)]       // 59 of 60
    public void A_units_level_follows_from_its_experience_up_to_the_limit_of_rarity_and_class(
        int exp, int rank, int level,
        int maxLevel, int life, int missing)
    {
        var unit = Made(1, exp: exp, rank: rank);

        Assert.Equal((level, maxLevel, life, missing), (unit.Level, unit.MaxLevel, unit.Life, unit.NextLevelExp));
        // At the highest level nothing is missing, and the text is a dash instead of a zero.
        Assert.Equal(missing == 0 ? "-" : $"{missing}", unit.NextLevelExpText);
        Assert.Equal((10, 105, 60), (unit.Cost, unit.AttackSpeed, unit.AttackInterval));
    }

    // Rows 1 to 3 share the name 力 and differ in their numeral, which makes them similar; row 4
    // has another name and works beside them.
    [Fact]
    public void Of_similar_abilities_only_the_rarest_one_works()
    {
        // Row 2 (rarity 3, power 20) beats row 1 (rarity 2, power 10), so the base power of 10
        // becomes 30. The 0 stands in the list without adding anything.
        Assert.Equal(30, Made(1, attached: [4, 1, 0, 2]).Power);
        // Rows 2 and 3 have the same rarity. Row 3, attached before row 2, is the one that counts:
        // 10 + 30.
        Assert.Equal(40, Made(1, attached: [3, 2, 1, 0]).Power);
        // The id 99 has no row and is dropped without an error, and row 2 gives way to row 3.
        Assert.Equal([3, 4], Made(1, attached: [3, 4, 2, 99]).GetActivateSubSkillAbilityDataList()
            .Select(static row => row.id));
    }

    // Card 2 is made without an ability of its own, so the 50 % on its life of 100 comes from row
    // 9, the ability of its people.
    [Fact]
    public void Units_of_the_same_people_share_an_ability()
    {
        Assert.Equal((150, "梟"), (Made(2).Life, Made(2).TribeName));
        Assert.Equal("people", Made(2).TribeAbilityName);
    }

    // Row 10 gives 7 power to friends of the fox people, which includes the captain itself but not
    // the owl. Row 11 doubles the power of its owner alone.
    [Fact]
    public void Abilities_strengthen_the_units_of_a_deck_that_they_name()
    {
        var (fox, owl) = (Made(1), Made(2));
        var captain = Made(4);
        PlayerData[] deck = [fox, owl, captain];

        // The powers are compared after the loop, when the whole deck has been handled. For the
        // captain the rate comes before the fixed amount: 10 x 2 + 7 = 27, whereas adding first
        // would give 34.
        foreach (var unit in deck) unit.ApplyOrganizationBuff(deck);

        // The captain doubles its own ten first.
        Assert.Equal((17, 10, 27), (fox.Power, owl.Power, captain.Power));
    }

    // A change of class needs the four pieces that the rank pattern names and a unit at its
    // highest level.
    [Fact]
    public void Equipment_raises_values_and_four_pieces_allow_the_next_class()
    {
        var bare = Made(1, exp: 4900);
        // 4900 experience is level 50 of 50, and 40 is the fifth entry of the expTable, so each
        // piece is at its max_level of 5.
        var dressed = Made(1, exp: 4900, gear: new PlayerEquipment { equipmentId = "item.equip.1", exp = 40 });

        // Level 5 of 5 is four fifths of the way, which means 14 each.
        Assert.Equal((bare.Life + 4 * 14, bare.Power - 4 * 3), (dressed.Life, dressed.Power));
        Assert.Equal((false, true), (bare.CanClassChange(), dressed.CanClassChange()));
        // 4800 experience is level 49, one short of the limit, so four pieces of the right kind
        // are not enough.
        Assert.False(Made(1, exp: 4800, gear: new PlayerEquipment { equipmentId = "item.equip.1" }).CanClassChange());
        Assert.True(Made(1, rank: 1).IsMaxClassChange);
    }

    // Row 5 is restricted to the fox people and the guard class. Card 2 is an owl and an archer
    // and meets neither condition.
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Some_abilities_can_be_carried_only_by_certain_units(int cardId, bool allowed) =>
        Assert.Equal(allowed, Made(cardId).CanAttachSubSkill(AbilityDataBase.Instance.GetAttachAbilityData(5)));

    /// <summary>
    /// Abilities that were made for the unit come first, followed by those for everybody, and those that it can't use.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 2)]
    [InlineData(5, 2, 0)]
    [InlineData(5, null, 1)]
    [InlineData(1, 1, 1)]
    [InlineData(1, null, 0)]
    public void Abilities_are_sorted_by_how_well_they_suit_the_unit(int abilityId, int? cardId, int priority)
    {
        // The row is a scene component, so it has to be added to a SceneObject and filled by Setup
        // before it can be compared.
        var row = new SceneObject("Row").Add<AttachAbilityContent>();
        row.Setup(AbilityDataBase.Instance.GetAttachAbilityData(abilityId)!, poss: 0, use: 2);
        // Without a unit the restriction by itself decides: the restricted ability 5 gets 1 and
        // the unrestricted ability 1 gets 0. With a fitting unit both move up by one.
        var unit = cardId is { } card ? new cIconKeysDataUnit(eIconType.Unit, Made(card), 7) : null;

        Assert.Equal(priority,
            row.GetComparison(eSortType.Availability, new SubSkillSearchContext("", null, null, null, unit)));
        // GetComparison yields a bool for this order and a number for the one above, so the
        // expected value must have the matching type. This order gets by without a search context.
        Assert.Equal(false, row.GetComparison(eSortType.Remaining, null));
    }

    // The price is cut to a whole number, as 29.1 becomes 29. 8000 experience is level 81 at 100
    // per level.
    [Theory]
    [InlineData(2, 0, 0, 29)]       // SR at level 1: 29.1
    [InlineData(3, 8000, 2, 39)]    // SSR at level 81
    public void The_price_for_borrowing_depends_on_level_class_and_rarity(int cardId, int exp, int rank, int cost)
    {
        var card = GameDataFactory.Instance.GetUnitCard(cardId, eBattleObjectType.Player)!;
        var job = GameDataFactory.Instance.JobDataTable.GetData(card.classId)!;
        Assert.Equal(cost,
            new PlayerData(GameDataFactory.Instance.Tables, card, job, exp, skillId: 0, skillLevel: 0, rank,
                maxAwakingCost: 0, useAwakingCost: 0, equipmentBasisData: null, attachAbilityIds: null,
                awakeAbilityIds: null, default, default, default).GetRentalCost());
    }

    // A unit is worth a base amount plus 10 for every level above the first: 200 experience is
    // level 3, hence 100 + 2 x 10. The 3 that Food passes does not multiply this, while the item's
    // 100 is multiplied by its 5. Gold is three times the experience, 1860 for 620.
    [Fact]
    public void Materials_of_the_units_attribute_give_more_experience()
    {
        // CreatePredictUnitData finds the unit by its invId, so the player must own number 7
        // first.
        Player.SetUnitData([new PlayerUnit { invId = 7, cardId = 1 }]);
        UnitCommonDataManager.MaterialData[] food = [Food(1, exp: 200), Food(2),
            new(new cIconKeysDataWallet(eIconType.ViewerItem,
                new cWalletData(new cWalletTemplate { exp_point = 100 }, 0)), 5)];

        // 100 + 2 x 10, nothing for a rarity that gives none, and then five hundred.
        Assert.Equal((620, 1860),
            (UnitCommonDataManager.Instance.GetReinforceExp(food),
            UnitCommonDataManager.Instance.GetReinforceGold(food)));

        // The first unit has the same attribute and gives half as much again: 180.
        Assert.Equal(680, UnitCommonDataManager.Instance.CreatePredictUnitData(7, food)!.LevelExp);
        // The prediction works on a unit of its own; the player's unit still has no experience.
        // The bonus of one half applied to the unit's 120 but not to the item's 500: 180 + 500 =
        // 680.
        Assert.Equal(0, Player.GetPossUnitFromInvId(7)!.LevelExp);
    }

    [Fact]
    public void Changes_to_a_copy_for_a_battle_do_not_affect_the_unit()
    {
        var unit = Made(1);
        // Clone has to give the copy its own resistances and statistics. If the two units shared
        // either object, the changes below would show up in the original and the zeros would fail.
        var copy = unit.Clone();
        var buffs = new BuffParamData();
        buffs.Add(
            [new BuffParam(eBuffType.StunResistanceActualPlus.GetBuffData()!, BuffParamData.BuffTiming.Normal, 30)]);
        copy.ApplyBuffParam(buffs);
        copy.Statistics.IncrementKillCount();

        const CharacterStatusResistance.Type stun = CharacterStatusResistance.Type.Stun;
        Assert.Equal((30, 0), (copy.StatusResistance.Get(stun), unit.StatusResistance.Get(stun)));
        Assert.Equal((1, 0), (copy.Statistics.KillCount, unit.Statistics.KillCount));
    }

    static UnitCommonDataManager.MaterialData Food(int cardId, int exp = 0) =>
        new(new cIconKeysDataUnit(eIconType.Unit, Made(cardId, exp: exp), cardId), 3);

    // An ability that adds fixed power to its wearer. It must be static, as it is called while the
    // arguments for the base constructor are built.
    static cAttachAbilityData Sub(int id, string name, int rarity, int power) =>
        new()
        {
            id = id, name = name, rarity = rarity,
            talentList = [Buff(eBuffType.PowerActualPlus, power, Timing.Status, Range.Owner)]
        };

    // Makes a new unit from a card id that must exist in the tables. A given piece of gear fills
    // all four places, since the rank pattern asks for four; without one the unit wears nothing.
    static PlayerData Made(
        int cardId, int exp = 0, int rank = 0, int[]? attached = null, PlayerEquipment? gear = null) =>
        GameDataFactory.Instance.CreatePlayerData(
            new UnitBasisData(new PlayerUnit
            {
                cardId = cardId,
                totalExp = exp,
                evoRank = rank,
                attachAbilityIds = attached ?? [],
                equipment = gear == null ? [] : [gear, gear, gear, gear],
            }), isRental: false)!;
}
