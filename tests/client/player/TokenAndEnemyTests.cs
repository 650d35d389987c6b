/*
 * Checks tokens, support units and enemies: how they are created from their rows, which values
 * they take over from a card or a summoning unit, and how abilities change them. The constructor
 * adds cards, tokens and abilities to the tables of SmallWorld, linked by id. Tests then create
 * fighters through GameDataFactory, or build an EnemyData or Ability directly from a row, and
 * compare the results with numbers worked out by hand.
 */
using static kvo.client.tests.player.SmallWorld;
using Range = kvo.database.TalentDefine.RangeType;
using Timing = kvo.database.TalentDefine.TriggerTiming;

namespace kvo.client.tests.player;

/// <summary>
/// Card 1 has ability 1, which summons the token of row 2. That row has summonIndex -1 and so uses
/// the summoner's card. Row 1 names card 2, row 3 a card that doesn't exist, and row 4 the owl,
/// card 3, whose tribe brings ability 9. Card 8 is the support unit, with ability 2 growing by
/// recipe 6.
/// </summary>
public sealed class TokenAndEnemyTests() : PlayerTest(
[
    .. Tables, Unit(Card(1, ability: [0, 1])), Unit(Card(2)), Unit(Card(3, tribe: Owl)),
    Bom(Card(8, rarity: SR, ability: [2])),
    Table(MasterDataTables.FILE_NAME_TOKEN_DATA_TABLE, new cTokenDataTable
    {
        table =
        [
            new() { id = 1, summonIndex = 2, cost = 0, stock = 1, simultaneous = 2, exclude = 3, standby = 300 },
            new() { id = 2, summonIndex = -1, stock = 2 },
            new() { id = 3, summonIndex = 99 },
            new() { id = 4, summonIndex = 3, summonType = eSummonPointType.Far },
        ],
    }),
    Table(MasterDataTables.FILE_NAME_BOM_DATA_TABLE, new BomDataTable { table = [new() { id = 1, summonIndex = 8 }] }),
    Table(MasterDataTables.FILE_NAME_ABILITY_RECIPE_DATA,
        new cSkillRecipeTable { table = [new() { id = 6,
        recipes = [new() { level = 1 }, new() { level = 2 }, new() { level = 3 }, new() { level = 4 }] }] }),
    Table(MasterDataTables.FILE_NAME_ABILITY_DATA, new cAbilityDataTable
    {
        table =
        [
            new() { id = 1, name = "friend",
                talentList = [new() { talentId = (int)TalentDefine.Type.TokenSummon, param = [new() { num = [2] }] }] },
            new() { id = 2, recipeId = 6, text = "攻撃+[NUM,0,0]",
                talentList =
                [new() { talentId = (int)eBuffType.PowerActualPlus, param = [new() { num = [10] }],
                maxParam = [new() { num = [21] }] }] },
            new()
            {
                id = 9, name = "people",
                talentList =
                [
                    Buff(eBuffType.StunResistanceActualPlus, 20, Timing.Status, Range.Owner),
                    Buff(eBuffType.LifeActualPlus, 5, Timing.Status, Range.Owner,
                        cAbilityTrigger.Create((int)eTalentCondType.IsSummonFar, 1, null)),
                ],
            },
        ],
    }),
])
{
    [Fact]
    public void A_token_can_be_used_as_often_as_its_row_allows()
    {
        var token = GameDataFactory.Instance.CreateTokenData(1, null)!;
        Assert.Equal((0, 10, 150, 0), (token.Cost, token.StandbyTime, token.MaxLevel, token.SortieCount));

        // The row allows two at a time, and two uses are still within that limit. The third
        // exceeds it.
        for (int i = 0; i < 2; i++) token.Use();
        Assert.True(token.WithinSimultaneous);
        token.Use();
        Assert.Equal((false, 1), (token.WithinSimultaneous, token.SortieCount));

        // The stock of 1 is used up. Adding 3 without isLimitOver stops at the row's stock of 1;
        // adding 2 with it gives 1 + 2 = 3.
        Assert.True(token.ReduceAndCheckExhaustTheStock());
        token.IncreaseStock(3, isLimitOver: false);
        Assert.Equal(1, token.Stock);
        token.IncreaseStock(2, isLimitOver: true);
        Assert.Equal(3, token.Stock);
    }

    [Fact]
    public void A_units_token_has_the_units_card_and_level()
    {
        var unit =
            GameDataFactory.Instance.CreatePlayerData(new UnitBasisData(
                new ServerData.PlayerUnit { cardId = 1, totalExp = 2450, evoRank = 1 }), isRental: false)!;
        // Set on the unit before its token is read, and expected on the token below.
        unit.IsAddBattleMember = true;
        var token = unit.TokenData!;

        // 2450 points make level 25, and rank 1 raises the highest level from 50 to 60. Life 140
        // is about two fifths of the way from 100 to 200. The cost of 10 equals the card's 3 plus
        // the class's 7.
        Assert.Equal((1, 25, 60, true, 140, 10),
            (token.Id, token.Level, token.MaxLevel, token.IsAddBattleMember, token.Life, token.Cost));
        Assert.Equal((true, false, "No. 1"), (token.IsToken, token.IsPureUnit, token.FullName));
        // Row 2 has no card of its own and no unit to take one from. Row 3 names card 99, which
        // doesn't exist, so a unit doesn't help either.
        Assert.Null(GameDataFactory.Instance.CreateTokenData(2, null));
        Assert.Null(GameDataFactory.Instance.CreateTokenData(3, unit));
    }

    [Fact]
    public void A_token_gets_the_ability_of_its_people_once()
    {
        // The card's class is a near one, but the token's row says far, and this is what the
        // condition of the second buff has to see.
        var token = GameDataFactory.Instance.CreateTokenData(4, null)!;
        // Life is 100 + 5 and stun resistance 20. If the ability were applied twice, they would be
        // 110 and 40.
        Assert.Equal((105, 20), (token.Life, token.StatusResistance.Get(CharacterStatusResistance.Type.Stun)));
    }

    // Four recipes lead from level 1 to level 5, so 9 ends at 5. At level 3 the value is 10 + 11 *
    // 2 / 4 = 15.5, shown as 15.
    [Theory]
    [InlineData(1, 1, "攻撃+10")]
    [InlineData(3, 3, "攻撃+15")]     // half the way from 10 to 21
    [InlineData(9, 5, "攻撃+21")]
    public void The_ability_of_a_support_unit_grows(int level, int reached, string text)
    {
        var bom = GameDataFactory.Instance.CreateBomData(
            new UnitBasisData(new ServerData.PlayerUnit { cardId = 8, abilityLevel = level }))!;

        Assert.Equal((reached, 5, text), (bom.AbilityLevel, bom.MaxAbilityLevel, bom.GetAbility()!.GetText(bom)));
        Assert.Equal((eBattleObjectType)42, bom.ObjectType);
        Assert.Equal(SR, bom.Rarity);
    }

    [Theory]
    [InlineData("B0:5", true)]
    [InlineData("0:5", false)]       // that is a unit with the same number
    public void Lists_mark_the_support_unit_of_a_deck(string slot, bool isInDeck)
    {
        Player.SetBomData([new ServerData.PlayerUnit { invId = 5, cardId = 8 }]);
        Player.SetFormationData([new ServerData.PlayerTeam(new api.Composition { no = 1, slots = [slot] })]);
        var bom = GameDataFactory.Instance.CreateBomData(8)!;

        // The support unit is created from its card alone, so the id is what connects the icon
        // with instance 5 in the deck.
        var icon = new cIconKeysDataUnit(eIconType.PlayerBom, bom, id: 5);
        Assert.Equal((isInDeck, isInDeck), (icon.IsInDeck, icon.GetComparison(Filter.eSortType.DeckState)));
    }

    // At 150 percent a life of 1001 becomes 1501, rounded down. Half as much again is 2251.5,
    // shown as 2251. A loss greater than the life stops at 0, and LifeRateMinus leaves the 1501
    // unchanged.
    [Theory]
    [InlineData(eBuffType.LifeRatePlus, 50, "Life 2251")]
    [InlineData(eBuffType.LifeActualPlus, -5000, "Life 0")]
    [InlineData(eBuffType.AttackIntervalRateMinus, 25, "AttackInterval 68")]     // 22 of 22.5
    [InlineData(eBuffType.AttackSpeedFixed, 20, "AttackSpeed 120")]
    [InlineData(eBuffType.LifeRateMinus, 50, "Life 1501")]                       // a stage can't give it
    public void A_stage_can_change_the_values_of_its_enemies(eBuffType type, int value, string expected)
    {
        var enemy = new EnemyData(new BattleTables(), new cEnemyData { life = 1001, attackInterval = 90 }, 150);
        enemy.ModifyBaseParameter(type, value);

        // The first word of the expected text names the property to read by reflection, so
        // renaming a property of EnemyData means changing these texts too.
        string name = expected.Split(' ')[0];
        Assert.Equal(expected, $"{name} {typeof(EnemyData).GetProperty(name)!.GetValue(enemy)}");
    }

    [Fact]
    public void The_ability_of_a_quest_affects_only_the_fighters_that_it_names()
    {
        var enemy = new EnemyData(new BattleTables(), new cEnemyData { life = 100, power = 100 }, 100);
        var unit = GameDataFactory.Instance.CreatePlayerData(2)!;
        var ability = new Ability(new BattleTables(), new cAbilityData
        {
            talentList =
            [
                Buff(eBuffType.LifeRatePlus, 50, Timing.Status, Range.EnemyAll),
                Buff(eBuffType.LifeRatePlus, 10, Timing.Status, Range.FriendAll),
                Buff(eBuffType.PowerActualPlus, 3, Timing.Status, Range.All),
                Buff(eBuffType.PowerActualPlus, 900, Timing.Passive, Range.All),
            ],
        }, null);

        // Ranges are seen from the player's side. EnemyAll gives the enemy 100 + 50 life,
        // FriendAll gives the unit 100 + 10, and All gives both 3 power. The 900 has passive
        // timing and so isn't part of a status buff.
        enemy.ApplyStatusBuff(ability);
        unit.ApplyStatusBuff(ability);

        Assert.Equal((150, 103, 110, 13), (enemy.Life, enemy.Power, unit.Life, unit.Power));
    }
}
