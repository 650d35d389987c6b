namespace kvo.battle.tests.core;

public sealed class BattleObjectTests
{
    readonly GameSystem m_battle = Fighter.NewBattle();

    [Fact]
    public void Damage_counts_for_both_as_far_as_there_was_life()
    {
        var (hit, attacker) = (Fighter.Create(m_battle), Fighter.Create(m_battle));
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
        Assert.Equal(-5, attacker.Damage(-5, hit));
        Assert.Equal((0, 100, 1), (hit.Life, attacker.Life, attacker.Data.Statistics.KillCount));
    }

    [Fact]
    public void Immortals_keep_a_point_against_blows_but_not_against_fate()
    {
        var immortal = Fighter.Create(m_battle);
        immortal.IsImmortal = true;
        Assert.Equal(400, immortal.Damage(500, null));
        Assert.Equal((1, false), (immortal.Life, immortal.IsDeleteStandby));
        immortal.ChangeLife(50);
        Assert.Equal(50, immortal.Life);
        immortal.ChangeLife(0);
        Assert.True(immortal.IsDeleteStandby);
    }

    [Fact]
    public void Healing_stops_at_the_maximum_and_at_what_the_healer_can()
    {
        var (hurt, healer) = (Fighter.Create(m_battle), Fighter.Create(m_battle));
        hurt.Damage(30, null);
        healer.AttackData.SetHealingLimit(20);
        hurt.Heal(50, null);
        Assert.Equal(100, hurt.Life);
        hurt.Heal(50, healer);
        hurt.Heal(10, null);
        Assert.Equal(
            (120, 50, 20), (hurt.Life, hurt.Data.Statistics.TakenHealing, healer.Data.Statistics.GivenHealing));
    }

    [Theory]
    [InlineData(40, 100, 50)]
    [InlineData(170, 100, 170)]
    [InlineData(1700, 100, 1000)]
    public void Changed_values_stay_within_reason(int param, int baseParam, int expected) =>
        Assert.Equal(expected, BattleObject.ClampStatusParam(param, baseParam));

    [Fact]
    public void Whoever_comes_within_reach_is_told_once_and_again_after_he_has_left()
    {
        var (watcher, first, second) = (Fighter.Create(m_battle), Fighter.Create(m_battle), Fighter.Create(m_battle));
        var told = new List<BattleObject>();
        watcher.SetActionEnter(told.Add);
        See(first);
        See(first, second);
        See(second);
        See(second, first);
        Assert.Equal([first, second, first], told);

        void See(params BattleObject[] seen)
        {
            watcher.TargetObjects.Clear();
            watcher.TargetObjects.AddRange(seen);
            watcher.EnterAction();
        }
    }
}
