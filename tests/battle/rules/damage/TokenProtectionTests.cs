/*
 * Puts a token on a unit as an enchantment and checks who loses life when the unit is struck.
 * Protect creates the token and Hit sends damage at the unit, never at the token; each runs a
 * step, so the losses can be read directly afterwards.
 */
namespace kvo.battle.tests;

public sealed class TokenProtectionTests
{
    readonly TestField m_field = new();
    readonly Player m_unit;

    public TokenProtectionTests() =>
        m_unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 100_000));

    /// <summary>
    /// Each blow is worth 7. HalfProtect gives 3 to both sides, since half of 7 is cut off twice
    /// and a point disappears, while Entrainment lets both take the full 7.
    /// </summary>
    [Theory]
    [InlineData(eTokenDamageType.PhysicalProtect, eDamageCalcType.Physical, 0, 7)]
    [InlineData(eTokenDamageType.PhysicalProtect, eDamageCalcType.Magic, 7, 0)]
    [InlineData(eTokenDamageType.MagicProtect, eDamageCalcType.Magic, 0, 7)]
    [InlineData(eTokenDamageType.AllProtect, eDamageCalcType.Ignore, 0, 7)]
    [InlineData(eTokenDamageType.HalfProtect, eDamageCalcType.Physical, 3, 3)]
    [InlineData(eTokenDamageType.Entrainment, eDamageCalcType.Physical, 7, 7)]
    [InlineData(eTokenDamageType.Normal, eDamageCalcType.Physical, 7, 0)]
    public void The_damage_type_of_a_token_decides_whether_it_or_its_unit_is_hit(
        eTokenDamageType token, eDamageCalcType type, int unitLoss, int tokenLoss)
    {
        var protector = Protect(token, time: -1);
        Hit(7, type);
        Assert.Equal((unitLoss, tokenLoss), (m_unit.Loss(), protector.Loss()));
    }

    /// <summary>
    /// In the first case a blow of 50 kills the token, in the second its time of 0 is up without
    /// one. Only the later blow of 7 may reach the unit.
    /// </summary>
    [Theory, InlineData(-1, 50), InlineData(0, 0)]
    public void A_token_protects_nobody_after_its_death_or_its_time(int time, int deadly)
    {
        Protect(eTokenDamageType.AllProtect, time);
        Hit(deadly, eDamageCalcType.Ignore);
        m_field.Steps(1);
        Hit(7, eDamageCalcType.Ignore);
        Assert.Equal(7, m_unit.Loss());
    }

    Token Protect(eTokenDamageType type, int time)
    {
        // Minimum and maximum life are equal, so the level makes no difference to it.
        var row = new cTokenData { category = eTokenCategory.Enchant, time = time, damageType = type };
        var card = new cUnitCard { id = 1, resource = TestField.FigureId, life = 100, drawSize = 100 };
        var record = new TokenData(
            m_field.Battle.Setup.Tables, row, null, card, new cJobData { minLife = 50, maxLife = 50 },
            maxLevel: 0, level: 1, skillLevel: 1, rank: 0);
        var token = m_field.Battle.TokenManager.AddBattleObject(new(record, m_unit, isSummon: false))!;
        m_field.Steps(1);
        return token;
    }

    void Hit(int damage, eDamageCalcType type)
    {
        m_field.Battle.DamageCalcManager.Add(new("罠", damage, null, m_unit, type));
        m_field.Steps(1);
    }
}
