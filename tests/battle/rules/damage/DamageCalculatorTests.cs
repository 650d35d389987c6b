/*
 * Checks how much life a hit takes, from its power, kind and attribute through defence, avoidance
 * and barrier to its delay. Hit only queues a DamageCalculator in the DamageCalcManager; the loss
 * appears once a step, or HeldAction, works through the queue. Several hits queued before a step
 * are settled together, in the order in which they were added.
 */
namespace kvo.battle.tests;

/// <summary>
/// Hits without an attacker on a target with the attribute wind, with defence 300 against blows and 200 against magic.
/// </summary>
public sealed class DamageCalculatorTests
{
    /// <summary>
    /// Keys of the attribute table, matching the 3 that the foe's card has for wind; 0 stands for
    /// no attribute.
    /// </summary>
    const int Fire = 1, Water = 2;

    readonly TestField m_field = new();
    readonly Enemy m_foe;

    public DamageCalculatorTests()
    {
        m_foe = m_field.Foe(change: static card => (card.defense, card.magicDefense, card.element) = (300, 200, 3));
        m_field.Steps(1);
    }

    /// <summary>
    /// The attribute applies before defence: 1000 × 1.3 − 300 = 1000, and 1000 × 0.8 − 200 = 600.
    /// For a power of 310 only 10 would remain, so the minimum of 31 counts.
    /// </summary>
    [Theory]
    [InlineData(1000, eDamageCalcType.Physical, 0, 700)]
    [InlineData(1000, eDamageCalcType.Magic, 0, 800)]
    [InlineData(1000, eDamageCalcType.Ignore, 0, 1000)]
    [InlineData(1000, eDamageCalcType.Physical, Fire, 1000)]     // 130 %
    [InlineData(1000, eDamageCalcType.Magic, Water, 600)]        // 80 %
    [InlineData(310, eDamageCalcType.Physical, 0, 31)]           // a tenth always gets through
    public void The_damage_of_a_hit_depends_on_power_kind_and_attribute(
        int power, eDamageCalcType type, int attribute, int expected)
    {
        Hit(power, type, attribute);
        m_field.Steps(1);
        Assert.Equal(expected, m_foe.Loss());
    }

    [Fact]
    public void Healing_ignores_defence_and_attributes()
    {
        // The loss has to come first, or there would be nothing to heal.
        Hit(1000, eDamageCalcType.Ignore);
        Hit(400, eDamageCalcType.Heal, Fire);
        m_field.Steps(1);
        Assert.Equal(600, m_foe.Loss());
    }

    [Fact]
    public void A_talent_that_answers_even_its_own_hits_comes_to_an_end()
    {
        // The talent heals 1 whenever its owner is hit, and its own healing counts as a hit again.
        // The chain is cut off after 999 such heals; without a limit the step would not end.
        var heal = new cAbilityTalent { talentId = (int)TalentDefine.Type.DirectHeal, timing = (int)Trigger.Block };
        foreach (int number in new[] { 1, 0, 0 }) heal.AddParam([number]);
        m_foe.AddAdditionalTalent(new(heal, 0f));
        Hit(5000, eDamageCalcType.Ignore);
        m_field.Steps(2);
        Assert.Equal(5000 - 999, m_foe.Loss());
    }

    [Fact]
    public void Healing_and_poison_can_not_be_avoided()
    {
        // This hit lands before the talent is added, since the full avoidance would interfere and
        // the healing needs a loss to work on.
        Hit(1000, eDamageCalcType.Ignore);
        m_field.Steps(1);
        m_foe.AddAdditionalTalent(Talent.Create(TalentDefine.Type.Avoidance, Trigger.Passive, 100));
        Hit(500, eDamageCalcType.Physical);
        Hit(400, eDamageCalcType.Heal);
        m_field.Battle.DamageCalcManager.Add(
            new(DamageCalculator.PoisonCause, 30, null, m_foe, eDamageCalcType.Ignore));
        m_field.Steps(1);
        Assert.Equal(1000 - 400 + 30, m_foe.Loss());
    }

    [Fact]
    public void A_barrier_absorbs_whole_hits_except_those_that_ignore_defence()
    {
        // The 100 bypasses the barrier. The physical hit, 500 after defence, is absorbed whole and
        // uses it up, so the magic one passes with 1000 − 200 = 800, which makes 900.
        m_foe.Barrier.Activate(m_foe, Barrier.Type.Value, 500);
        Hit(100, eDamageCalcType.Ignore);
        Hit(800, eDamageCalcType.Physical);
        Hit(1000, eDamageCalcType.Magic);
        m_field.Steps(1);
        Assert.Equal((900, false), (m_foe.Loss(), m_foe.Barrier.IsActived));
    }

    [Fact]
    public void The_delay_of_a_hit_is_skipped_while_the_clock_stands_still()
    {
        Hit(1000, eDamageCalcType.Ignore, delay: 2);
        Hit(10, eDamageCalcType.Ignore);
        // Settles the hit without delay but doesn't count the other's delay down: that one still
        // waits two full steps and lands in the third.
        m_field.Battle.DamageCalcManager.HeldAction();
        Assert.Equal(10, m_foe.Loss());

        m_field.Steps(2);
        Assert.Equal(10, m_foe.Loss());

        m_field.Steps(1);
        Assert.Equal(1010, m_foe.Loss());
    }

    void Hit(int power, eDamageCalcType type, int attribute = 0, int delay = 0)
    {
        var attributes = m_field.Battle.Setup.Tables.AttrTable;
        var hit = new DamageCalculator("罠", power, attributes.GetData(attribute), m_foe, type);
        // The delay is read from the effect data, so even a hit without one gets an effect with 0.
        hit.SetEffect(new cEffectData { damageDelay = delay });
        m_field.Battle.DamageCalcManager.Add(hit);
    }
}
