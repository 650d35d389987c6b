/*
 * Checks the rules that all fighters share for losing and regaining life, for the limits of buffed
 * values and for noticing who comes within reach. Damage returns the part that exceeded the life
 * left, while the statistics count only what took effect.
 */
namespace kvo.battle.tests.core;

public sealed class BattleObjectTests
{
    readonly GameSystem m_battle = Fighter.NewBattle();

    [Fact]
    public void Damage_is_counted_for_both_fighters_only_up_to_the_life_that_was_left()
    {
        var (hit, attacker) = (Fighter.Create(m_battle), Fighter.Create(m_battle));
        // The first hit leaves 20 of 100 points. The second takes these 20 and returns the other
        // 130, so both statistics say 100 and not 230.
        Assert.Equal(0, hit.Damage(80, attacker));
        Assert.Equal(130, hit.Damage(150, attacker));
        Assert.True(hit.IsDeleteStandby);
        Assert.Equal(
            (100, 100, 1),
            (hit.Data.Statistics.TakenDamage, attacker.Data.Statistics.GivenDamage,
                attacker.Data.Statistics.KillCount));

        // Nothing more happens to dead fighters, and a damage of 0 has no effect.
        Assert.Equal(20, hit.Damage(20, attacker));
        hit.Heal(50, null);
        // A negative amount is returned as it is and leaves the life at 100.
        Assert.Equal(-5, attacker.Damage(-5, hit));
        Assert.Equal((0, 100, 1), (hit.Life, attacker.Life, attacker.Data.Statistics.KillCount));
    }

    [Fact]
    public void An_immortal_fighter_keeps_one_point_after_any_damage_but_its_life_can_be_set_to_0()
    {
        var immortal = Fighter.Create(m_battle);
        immortal.IsImmortal = true;
        // The result is 500 - 100 = 400, although one point remains and only 99 are lost.
        Assert.Equal(400, immortal.Damage(500, null));
        Assert.Equal((1, false), (immortal.Life, immortal.IsDeleteStandby));
        immortal.ChangeLife(50);
        Assert.Equal(50, immortal.Life);
        immortal.ChangeLife(0);
        Assert.True(immortal.IsDeleteStandby);
    }

    [Fact]
    public void Healing_stops_at_full_life_unless_the_healer_may_exceed_it()
    {
        var (hurt, healer) = (Fighter.Create(m_battle), Fighter.Create(m_battle));
        hurt.Damage(30, null);
        healer.AttackData.SetHealingLimit(20);
        hurt.Heal(50, null);
        Assert.Equal(100, hurt.Life);
        // From 70, the first healing gives 30 and stops at 100; the healer's limit then allows 20
        // more. The last one finds the life above 100 already and neither adds to it nor cuts it
        // back. Taken healing is thus 30 + 20 = 50.
        hurt.Heal(50, healer);
        hurt.Heal(10, null);
        Assert.Equal(
            (120, 50, 20), (hurt.Life, hurt.Data.Statistics.TakenHealing, healer.Data.Statistics.GivenHealing));
    }

    /// <summary>
    /// With a base of 100 the limits are 50 and 1000, and a value between them stays as it is.
    /// </summary>
    [Theory]
    [InlineData(40, 100, 50)]
    [InlineData(170, 100, 170)]
    [InlineData(1700, 100, 1000)]
    public void Buffed_values_are_clamped(int param, int baseParam, int expected) =>
        Assert.Equal(expected, BattleObject.ClampStatusParam(param, baseParam));

    [Fact]
    public void A_fighter_that_comes_within_reach_is_reported_once_for_each_time_that_it_comes()
    {
        var (watcher, first, second) = (Fighter.Create(m_battle), Fighter.Create(m_battle), Fighter.Create(m_battle));
        var entered = new List<BattleObject>();
        watcher.SetActionEnter(entered.Add);
        See(first);
        See(first, second);
        See(second);
        See(second, first);
        Assert.Equal([first, second, first], entered);

        // Replaces the targets as a new search would. EnterAction reports those who were not there
        // at the call before, so the first fighter is reported again after the one call without
        // it.
        void See(params BattleObject[] seen)
        {
            watcher.TargetObjects.Clear();
            watcher.TargetObjects.AddRange(seen);
            watcher.EnterAction();
        }
    }
}
