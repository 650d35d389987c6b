/*
 * Checks when one weather replaces another, how long it lasts, and what it does to the fighters.
 * The first two tests share the setup of m_battle, whose only enemy is due far too late to
 * interfere. The others begin battles of their own, because they need a fighter on the field.
 */
namespace kvo.battle.tests;

public sealed class WeatherTests
{
    const int SnowAbility = 1, RainAbility = 4;

    /// <summary>
    /// xUnit creates a new instance for each test case, so no weather carries over from one case to
    /// the next.
    /// </summary>
    readonly GameSystem m_battle = MapBattle.Begin(MapBattle.Entry(1, MapBattle.Deploy(10000)));

    WeatherManager Weather => m_battle.WeatherManager;

    /// <summary>
    /// A lower number is the higher priority: against snow with 5, rain with 6 is refused, while 5
    /// and 4 replace it. An unknown ability leaves the snow in place.
    /// </summary>
    [Theory]
    [InlineData(6, RainAbility, false)]
    [InlineData(5, RainAbility, true)]
    [InlineData(4, RainAbility, true)]
    [InlineData(4, 999, false)] // there is no such ability
    public void A_weather_gives_way_to_one_of_equal_or_higher_priority(int priority, int ability, bool isReplaced)
    {
        Weather.SetWeather(ExtraDefine.Weather.SNOW, SnowAbility, priority: 5);
        Weather.SetWeather(ExtraDefine.Weather.RAIN, ability, priority: priority);
        Assert.Equal(isReplaced ? ExtraDefine.Weather.RAIN : ExtraDefine.Weather.SNOW, Weather.Weather);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(30, 31)]
    public void A_weather_ends_after_its_duration_and_then_any_other_one_can_begin(int duration, int endsInStep)
    {
        Weather.SetWeather(ExtraDefine.Weather.SNOW, SnowAbility, duration);
        // The weather is still there before the last of these steps, so a duration of 30 lasts for
        // 31 steps and a duration of 0 for one.
        for (int step = 1; step <= endsInStep; step++)
        {
            Assert.Equal(ExtraDefine.Weather.SNOW, Weather.Weather);
            m_battle.Loop.Step();
        }
        Assert.Null(Weather.Weather);

        // Priority 100 would lose against a running weather of 5, but with none left there is
        // nothing to compare it with.
        Weather.SetWeather(ExtraDefine.Weather.RAIN, RainAbility, priority: 100);
        Assert.Equal(ExtraDefine.Weather.RAIN, Weather.Weather);
    }

    [Fact]
    public void Conditions_about_the_weather_allocate_nothing()
    {
        var battle = MapBattle.Begin(MapBattle.Entry(1, MapBattle.Deploy(0)));
        battle.Loop.Step();
        var enemy = battle.EnemyManager.GetBattleObjects()[0];
        var condition = new InvokingCondition([cAbilityTrigger.Create((int)eTalentCondType.Weather, 1, null)]);
        // This call also takes care of allocations that happen only once, which would otherwise
        // spoil the measurement.
        Assert.True(condition.Test(enemy));

        // The counter covers this thread only, so tests that run in parallel don't disturb it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) condition.Test(enemy);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Snow_slows_all_fighters_until_it_ends()
    {
        var battle = MapBattle.Begin(MapBattle.Entry(1, MapBattle.Deploy(0)));
        battle.Loop.Step();
        var enemy = battle.EnemyManager.GetBattleObjects()[0];
        int usual = enemy.MoveSpeed;

        battle.WeatherManager.SetWeather(ExtraDefine.Weather.SNOW, SnowAbility, duration: 10);
        for (int step = 0; step < 5; step++) battle.Loop.Step();
        Assert.True(enemy.MoveSpeed < usual);
        // Together with the 5 steps before, this makes 15, which is past the 11 that a duration of
        // 10 takes.
        for (int step = 0; step < 10; step++) battle.Loop.Step();
        Assert.Equal(usual, enemy.MoveSpeed);
    }

    [Fact]
    public void Darkness_also_shortens_the_reach_that_is_shown_before_a_unit_is_sent()
    {
        const int Darkness = 2, Archer = 57;
        var field = new TestField(figures: SampleGame.Figures);
        var record = SamplePlayer.Unit(Archer, 1);
        var unit = field.Unit(field.Point(1, 0, 0), record);
        field.Battle.WeatherManager.SetWeather(ExtraDefine.Weather.DARK, Darkness);
        // The weather is applied by hand before the step, so that the unit's values already
        // include it.
        field.Battle.WeatherManager.Action();
        field.Steps(1);

        var shown = new BuffParamData();
        // The buffs are collected for the record at the unit's place, as if it weren't sent yet,
        // and must give the same reach as the unit standing there.
        field.Battle.BuffManager.UpdateBuffStatus(record, shown, unit.GetPosition());
        int reach = shown.CalcParamNum(record.AttackRange, BuffParamData.BuffTarget.AttackRange);
        // Without this check, the comparison below would also pass if darkness had no effect on
        // either value.
        Assert.True(reach < record.AttackRange);
        Assert.Equal(unit.AttackRange, reach);
    }
}
