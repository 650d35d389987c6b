/*
 * Checks the gauge that brings a fighter down: points fill it, a full gauge adds buffs, and enough
 * damage ends the state and empties it. The first test calls the gauge directly, the second fills
 * it through the talents that a hit sets off.
 */
namespace kvo.battle.tests.core;

public sealed class DownDataTests
{
    [Fact]
    public void A_full_gauge_brings_a_boss_down_until_it_has_taken_enough_damage()
    {
        var owner = Fighter.Create(Fighter.NewBattle(), life: 1000);
        // The first two values are percentages of life: of 1000, the gauge holds 300 points and
        // 200 damage ends the state.
        owner.SetDownData(
            addDownPoint: 30, removeDownDamage: 20, downTime: 90, downDefenseRate: 40, downMagicResistRate: 50);
        var gauge = owner.DownData!;
        int buffs = owner.BuffList.Count;

        // Damage taken before the fighter is down doesn't count, or the 199 below would be enough.
        gauge.AddDownDamage(500);
        gauge.AddDownPoint(250);
        Assert.Equal((false, 83), (gauge.IsDown, gauge.GetDownPercent()));
        // 250 + 100 is cut to 300 and brings the fighter down; the next 100 neither adds points
        // nor counts as another time.
        gauge.AddDownPoint(100);
        gauge.AddDownPoint(100);
        Assert.Equal(
            (true, 300, 1, buffs + 3),
            (gauge.IsDown, gauge.DownPoint.Point, gauge.GetMoveDownCount(), owner.BuffList.Count));

        gauge.AddDownDamage(199);
        Assert.True(gauge.IsDown);
        gauge.AddDownDamage(1);
        Assert.Equal((false, 0, buffs), (gauge.IsDown, gauge.GetDownPercent(), owner.BuffList.Count));

        gauge.AddDownPoint(300);
        owner.ClearDownData();
        // The removed gauge is still referenced here, but filling it brings nobody down.
        gauge.AddDownPoint(300);
        Assert.Equal((false, 0), (gauge.IsDown, owner.BuffList.Count));
    }

    [Fact]
    public void Each_hit_fills_the_gauge_until_the_gauge_is_removed()
    {
        var owner = Fighter.Create(Fighter.NewBattle(), life: 1000);
        owner.SetDownData(
            addDownPoint: 30, removeDownDamage: 20, downTime: 90, downDefenseRate: 40, downMagicResistRate: 50);
        TakeBlow(owner, 120);
        TakeBlow(owner, 60);
        var gauge = owner.DownData!;
        Assert.Equal(180, gauge.DownPoint.Point);

        owner.ClearDownData();
        TakeBlow(owner, 60);
        TakeBlow(owner, 60);
        // The old gauge stays at 120 + 60, since hits no longer reach it.
        Assert.Equal((180, null), (gauge.DownPoint.Point, owner.DownData));
    }

    /// <summary>
    /// Doesn't call Damage: the option only tells the talents how hard the hit was.
    /// </summary>
    static void TakeBlow(Fighter owner, int damage)
    {
        owner.Battle.BuffManager.UpdateBuffStatus(owner);
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.Damage, damage);
        owner.ExecuteInstantTalent(
            TalentDefine.TriggerTiming.Block, owner.Call(option: option),
            TalentDefine.ActivateTiming.AfterDamageForBlocker);
    }
}
