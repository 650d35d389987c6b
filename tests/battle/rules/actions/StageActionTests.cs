/*
 * Runs talents of an enemy in battles built from text entries and looks at the enemies, waves and
 * weather that result. Act makes sure that a first enemy exists, lets it use the talent and goes
 * one step further, so the counts in the tests start after that step. Steps drives the battle
 * loop, and Ids shows who is on the field, in the order of the enemy list.
 */
using static kvo.battle.tests.MapBattle;
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

/// <summary>What talents change about a stage: enemies, slaves, and the weather.</summary>
public class StageActionTests
{
    /// <summary>
    /// Entry 5 does not start by itself, so its enemies appear only when a talent asks for them.
    /// </summary>
    readonly GameSystem m_battle =
        Begin($"{Entry(1, Deploy(0))},{Entry(5, $"{Deploy(0, Kabu)},{Deploy(40, Kabu)}", autoBoot: false)}");

    /// <summary>
    /// The first enemy in the list, which exists only after a step has deployed it.
    /// </summary>
    Enemy Master => m_battle.EnemyManager.GetBattleObjects()[0];

    [Fact]
    public void A_talent_can_open_an_entry_of_enemies()
    {
        Act(Type.OpenEntryGroup, [5]);
        Assert.Equal([Moku, Kabu], Ids());
        // The first Kabu came in the step inside Act. The second is deployed 40 steps later, so 39
        // steps still show two enemies and the next one brings the third.
        Steps(39);
        Assert.Equal(2, Ids().Length);
        Steps(1);
        Assert.Equal([Moku, Kabu, Kabu], Ids());
    }

    [Fact]
    public void A_boss_can_call_slaves_and_revive_them()
    {
        Act(Type.SummonSlave, [5]);
        var slave = m_battle.EnemyManager.GetBattleObjects()[1];
        Assert.Equal(Master.AppIndex, slave.SlaveMasterAppIndex);

        slave.ChangeLife(0);
        // The slave must have left both the field and the list of lost objects before it is called
        // back; its life of 0 alone does not remove it at once.
        for (int step = 0; Ids().Length > 1 || m_battle.EnemyManager.LostObjects.Count > 0; step++) Steps(1);
        Act(Type.ResurrectionSlave);
        Steps(1);
        var revived = m_battle.EnemyManager.GetBattleObjects()[1];
        // A revival creates a new enemy with the old id and master; it does not bring the old
        // object back.
        Assert.NotSame(slave, revived);
        Assert.Equal((Kabu, Master.AppIndex), (revived.Data.Id, revived.SlaveMasterAppIndex));
    }

    [Theory, InlineData(Type.SuddenlyWin), InlineData(Type.SetTimeLimitWin)]
    public void A_sudden_victory_ends_only_the_present_wave(Type type)
    {
        // Three waves in a chain, so that a victory which went on working after the first wave
        // would lead past number 2 within the 20 steps.
        var battle = Begin(
            $"{Entry(1, Deploy(0), next: 2)},{Entry(2, Deploy(0), false, next: 3)},{Entry(3, Deploy(0), false)}");
        battle.Loop.Step();
        TestTalent.Create(type, Range.Owner, [1]).Act(battle.EnemyManager.GetBattleObjects()[0].Call());
        for (int step = 0; step < 20; step++) battle.Loop.Step();
        Assert.Equal(2, battle.MapManager.Entries.NowWaveNumber);
    }

    [Theory, InlineData(-1, true), InlineData(20, false)]
    public void A_talent_can_change_the_weather_for_a_time_or_for_good(int steps, bool isThereLater)
    {
        // The rows are the weather, the id of an extra ability and the duration. A duration of 20
        // is over after the 25 steps below, while -1 has no end.
        int[][] rows =
            [[4], [SampleGame.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_EXTRA_DATA).table[0].id],
                [steps]];
        Act(Type.ChangeWeather, rows);
        Assert.Equal((ExtraDefine.Weather)4, m_battle.WeatherManager.Weather);
        Steps(25);
        Assert.Equal(isThereLater, m_battle.WeatherManager.Weather is not null);
    }

    /// <summary>Lets a talent act in the next step.</summary>
    void Act(Type type, params int[][] rows)
    {
        // Without an enemy on the field Master would fail on an empty list, so the first call
        // deploys one.
        if (Ids().Length == 0) Steps(1);
        TestTalent.Create(type, Range.Owner, rows).Act(Master.Call());
        Steps(1);
    }

    void Steps(int count)
    {
        for (int i = 0; i < count; i++) m_battle.Loop.Step();
    }

    int[] Ids() => [.. m_battle.EnemyManager.GetBattleObjects().Select(static enemy => enemy.Data.Id)];
}
