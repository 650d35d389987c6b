/*
 * Checks how long tokens stay on the field, whom they belong to, whether they can be aimed at and
 * what ends with them. The constructor places m_unit, with a life of 1000 and a power of 100, at
 * the origin. Record builds the data of a token from a row, and Lay adds it to the TokenManager
 * with m_unit as its owner. The support unit comes from the sample tables instead and has no
 * owner. TestField.Steps then lets the tokens act after the units and enemies.
 */
namespace kvo.battle.tests;

public class TokenTests
{
    /// <summary>
    /// Must be the id under which TestField registers its made-up figure.
    /// </summary>
    const int FigureId = 7;

    readonly TestField m_field = new();
    readonly Player m_unit;

    public TokenTests() => m_unit = m_field.Unit(m_field.Point(1, 0, 0));

    [Fact]
    public void A_support_unit_heals_once_and_leaves_after_its_time()
    {
        var akari = SampleGame.Tables.CreateBomData(201)!;
        akari.Use();
        // Set after Use, so that the gain checked at the end can't come from that call but from
        // the token on the field.
        m_field.Battle.SetSortieCount(3);
        m_field.Steps(1);
        m_unit.ChangeLife(50);

        m_field.Battle.TokenManager.AddBattleObject(new(akari, eBattleObjectType.Player, null, new(2, 0)));
        m_field.Steps(5);
        Assert.Equal(700, m_unit.Life);
        // Together with the 5 steps before, this is longer than the token's time. The life is
        // still 700, so the healing wasn't repeated.
        m_field.Steps(akari.Time);
        Assert.Equal(700, m_unit.Life);
        Assert.Empty(m_field.Battle.TokenManager.GetBattleObjects());
        Assert.Equal(3 + akari.SortieCount, m_field.Battle.SortieCount);
    }

    /// <summary>
    /// The token goes in the step after its time is used up: 0 means step 1, and 3 means step 4.
    /// With -1 it has no end.
    /// </summary>
    [Theory, InlineData(0, 1), InlineData(3, 4), InlineData(-1, null)]
    public void A_token_stays_for_its_number_of_steps(int time, int? stepsUntilItGoes)
    {
        var token = Lay(Record(new() { category = eTokenCategory.Enchant, time = time }));
        int? gone = null;
        // Keeps the first step in which the token is marked for removal; later steps don't
        // overwrite it.
        m_field.Steps(10, step => gone ??= token.IsDeleteStandby ? step : null);
        Assert.Equal(stepsUntilItGoes, gone);
    }

    [Fact]
    public void A_units_second_token_replaces_the_first_and_follows_the_unit()
    {
        var first = Lay(Record(new() { category = eTokenCategory.Enchant, time = -1, enchantBone = eBoneType.Leg }));
        var second = Lay(Record(new() { category = eTokenCategory.Enchant, time = -1, enchantBone = eBoneType.Leg }));
        Assert.Same(second, m_unit.EnchantToken);

        m_unit.SetPosition(new(3, 4));
        // One step both removes the replaced token from the list and brings the new one to where
        // the unit is now.
        m_field.Steps(1);
        Assert.Equal([second], m_field.Battle.TokenManager.GetBattleObjects());
        Assert.Equal(new(3, 4), second.GetPosition());
    }

    [Theory, InlineData(eTokenDamageType.Normal, true), InlineData(eTokenDamageType.Invincible, false)]
    public void Only_a_normal_token_can_be_aimed_at(eTokenDamageType type, bool expected) =>
        Assert.Equal(
            expected, Lay(
                Record(new() { category = eTokenCategory.Enchant, time = -1, damageType = type })).IsTargetable);

    [Fact]
    public void A_token_that_nobody_can_attack_still_finds_targets()
    {
        // The enemy has a road of one point and no speed, so it stays at the unit's place, within
        // the token's range.
        var enemy = m_field.Enemy([new(m_unit.GetPosition())]);
        var token = Lay(
            Record(
                new()
                {
                    category = eTokenCategory.Field, time = -1, damageType = eTokenDamageType.Invincible,
                    isAttack = true,
                }));
        m_field.Steps(1);
        Assert.Contains(enemy, token.GetTargetableBattleObjects());
    }

    [Fact]
    public void The_skill_of_a_token_ends_when_the_token_leaves()
    {
        // It strengthens everybody for twelve seconds.
        const int SkillForAll = 1249;
        Lay(Record(new() { category = eTokenCategory.Field, time = 5 }, SkillForAll));
        m_field.Steps(3);
        Assert.Equal(140, m_unit.Power);

        // Eight steps have passed now, and a token with time 5 goes in the sixth. Twelve seconds
        // are 360 steps at 30 a second, so the power falls back from 140 to 100 because the token
        // left and not because the skill ran out.
        m_field.Steps(5);
        Assert.Equal(100, m_unit.Power);
    }

    Token Lay(TokenData record) => m_field.Battle.TokenManager.AddBattleObject(new(record, m_unit, isSummon: false))!;

    static TokenData Record(cTokenData row, int skillId = 0)
    {
        var card = new cUnitCard
        {
            id = 1, resource = FigureId, life = 100, drawSize = 100,
            receiveType = eEngageType.Ground, skillId1 = skillId,
        };
        return new(SampleGame.Tables, row, null, card,
            new cJobData { minLife = 50, maxLife = 50, targetType = eEngageType.Ground, attackRange = 50 }, maxLevel: 0,
            level: 1, skillLevel: 1, rank: 0);
    }
}
