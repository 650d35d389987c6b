/*
 * Checks talents that change life points outside of normal attacks: direct hits and heals, damage
 * fields, revival, and the lights of the battle. The constructor gives the owner 80 power and sets
 * both units to half of their life, which leaves room for healing. Tests that need other values
 * change them first. A talent only starts its hit when it acts, so most tests go a step further
 * before they read the life points.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class StrikeTests
{
    const int Ignore = (int)eDamageCalcType.Ignore;
    const int OwnEffect = 999999;

    readonly TestField m_field = new();
    readonly Player m_owner;
    readonly Player m_friend;

    /// <summary>
    /// ChangeLife takes a percentage: 50 leaves the friend 1000 of 2000.
    /// </summary>
    public StrikeTests()
    {
        m_owner = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(power: 80));
        m_friend = m_field.Unit(m_field.Point(2, 1, 0), TestField.Record(life: 2000));
        m_field.Steps(1);
        m_owner.ChangeLife(50);
        m_friend.ChangeLife(50);
    }

    // The first row of numbers, the type of the hit, its effect, and the further numbers of the kind. The friend has
    // 1000 of 2000 life points.
    [Theory]
    [InlineData(Type.DirectAttackRate, 100, 10, Ignore, 0)]
    [InlineData(Type.DirectAttackRate, 200, 10, Ignore, 0, 1)]
    [InlineData(Type.DirectAttackActual, 70, 70, Ignore, 0)]
    [InlineData(Type.DirectAttackPower, 120, 150, Ignore, 0)]
    [InlineData(Type.DirectHeal, -30, 30, 0, 0)]
    [InlineData(Type.DirectHeal, -100, 10, 1, 0)]
    [InlineData(Type.DirectHeal, -200, 10, 1, 1)]
    [InlineData(Type.DirectHeal, -40, 50, 2, 0)]
    public void Talents_can_damage_and_heal_without_an_attack(Type type, int damage, params int[] rows)
    {
        // A rate of 10 percent takes 100 of the present 1000 life points, or 200 of the full 2000
        // when the last row is 1. Rates of power use the attacker's 80: 150 percent hits for 120,
        // and 50 percent heals 40. A heal is a negative damage here.
        TestTalent.Create(type, Range.Guest, [.. rows.Select(static number => new[] { number })])
            .Act(m_owner.Call(m_friend));
        m_field.Steps(1);
        Assert.Equal(1000 - damage, m_friend.Life);
    }

    [Fact]
    public void The_effect_of_a_direct_hit_belongs_to_its_attacker()
    {
        var stage = new EffectStage();
        var field = new TestField(stage);
        var owner = field.Unit(field.Point(1, 0, 0));
        var enemy = field.Foe(1);
        TestTalent.Create(Type.DirectAttackPower, Range.Guest, [100], [Ignore], [OwnEffect])
            .Act(owner.Call(enemy));
        field.Steps(1);
        // The stage must get the effect number unchanged, with the enemy as the place and the
        // owner as the cause.
        Assert.Equal([(OwnEffect, (FieldObject?)enemy, (BattleObject?)owner)], stage.Seen);
    }

    sealed class EffectStage : IBattleStage
    {
        public List<(int, FieldObject?, BattleObject?)> Seen { get; } = [];

        public void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by) =>
            Seen.Add((effectId, on, by));
    }

    [Theory, InlineData(50, 900, 1000), InlineData(150, 900, 900)]
    public void A_direct_hit_with_a_radius_reaches_the_fighters_around_its_owner(int pixels, int owner, int friend)
    {
        // Back to the full 1000, so that both units start with the same life and each hit leaves
        // 900. The friend stands one field away, which lies beyond 50 pixels but within 150; the
        // owner is hit in both cases.
        m_owner.ChangeLife(100);
        TestTalent.Create(Type.DirectAttackActual, Range.FriendInRange, [100], [Ignore], [0], [pixels])
            .Act(m_owner.Call());
        m_field.Steps(1);
        Assert.Equal((owner, friend), (m_owner.Life, m_friend.Life));
    }

    [Fact]
    public void A_damage_field_hits_the_fighters_on_it_again_after_each_interval()
    {
        const int FireRing = 1; // every 30 steps, with 60 percent of the owner's power
        var enemy = m_field.Enemy([new(new(3, 0)), new(new(9, 0))]);
        TestTalent.Create(Type.DamageField, Range.Guest, [FireRing]).Act(m_owner.Call(enemy));
        // 65 steps hold two full intervals of 30 but not a third, and each hit takes 60 percent of
        // 80, which is 48.
        m_field.Steps(65);
        Assert.Equal(1000 - 2 * 48, enemy.Life);
    }

    [Fact]
    public void A_revival_works_once_in_a_battle()
    {
        m_owner.AddAdditionalTalent(TestTalent.Create(Type.Revival, Range.Owner, [40]));
        // The added talent needs this step before the deadly hit.
        m_field.Steps(1);
        m_owner.Damage(5000, null);
        // 40 percent of the full 1000, not of the 500 that the owner had before the hit.
        Assert.Equal(400, m_owner.Life);
        m_field.Steps(1);
        m_owner.Damage(5000, null);
        Assert.True(m_owner.IsDead);
    }

    [Theory, InlineData(-20, 0), InlineData(5, 15)]
    public void Talents_can_take_and_add_lights_even_beyond_the_first_number(int change, int expected)
    {
        TestTalent.Create(Type.HealCoreLife, Range.Owner, [change]).Act(m_owner.Call());
        // The battle begins with 10 lights. Taking 20 stops at 0, while adding 5 gives 15 without
        // a limit at the beginning number.
        Assert.Equal(expected, m_field.Battle.CoreLife);
    }
}
