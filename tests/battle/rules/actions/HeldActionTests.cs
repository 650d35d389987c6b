/*
 * Checks talents with which a quest takes over the field. Hold lets a talent act and returns the
 * number of steps for which the battle was held, so a test can check both the duration and the
 * state afterwards. Talents name their subjects by number: the entryId of an enemy, the index of a
 * circle, or the id of a road or way. These must agree with what the constructor and the tests set
 * up.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

/// <summary>What happens while the clock of the battle stands still.</summary>
public class HeldActionTests
{
    /// <summary>
    /// The id 4 is the road that the test for an added enemy names in its talent.
    /// </summary>
    const string Road =
        """{"m_routes":[{"m_routeId":4,"m_points":[{"m_pos":{"x":0,"y":0}},{"m_pos":{"x":300,"y":0}}]}]}""";

    readonly TestField m_field;
    readonly Player m_unit;
    readonly Enemy m_enemy;

    public HeldActionTests()
    {
        m_field = new(files: TestStage.Files(routes: Road));
        Battle.MapManager.CreateObjectData();
        m_unit = m_field.Unit(m_field.Point(1, 0, 0));
        m_enemy = m_field.Enemy([new(new(1, 0)), new(new(9, 0))], entryId: 12);
        m_field.Steps(1);
        // The battle is put into its main phase by hand, after one step with both fighters on the
        // field. The time limit test relies on starting from this phase.
        Battle.Loop.ChangePhase(eGamePhase.Main);
    }

    GameSystem Battle => m_field.Battle;

    [Fact]
    public void The_battle_waits_until_an_enemy_killed_by_the_quest_has_finished_dying()
    {
        int steps = Hold(TestTalent.Create(Type.Death, Range.Guest), guest: m_enemy);
        Assert.Equal(21, steps); // its last motion, from the first frame to the last
        // The enemy must be gone from the active and from the lost ones once the hold is over, so
        // nothing of it is left for later steps.
        Assert.Empty(Battle.EnemyManager.GetBattleObjects());
        Assert.Empty(Battle.EnemyManager.LostObjects);
    }

    [Fact]
    public void The_quest_can_let_a_unit_strike_an_enemy()
    {
        Hold(TestTalent.Create(Type.AttackPlayerToEnemy, Range.Owner, [1], [12]));
        // One strike with the power of 100 is carried out in full during the hold. Afterwards the
        // unit has to be back in its waiting state and motion, ready for normal play.
        Assert.Equal(900, m_enemy.Life);
        Assert.Equal(CharacterState.Type.Wait, m_unit.ActionState);
        Assert.True(m_unit.InGameObjectData.CheckSameNowAnim("wait"));
    }

    [Fact]
    public void The_quest_can_move_even_a_petrified_enemy()
    {
        TestTalent.Create((int)eBuffType.Petrifaction, Range.Guest, [100], [500]).Act(m_unit.Call(m_enemy));
        // Lets the petrification take effect before the quest moves the enemy.
        m_field.Steps(3);
        Assert.Equal(
            11, Hold(TestTalent.Create(Type.ChangeEnemyMotion, Range.Owner, [12], [(int)CharacterState.Type.Appear])));
        // The motion ran for its 11 steps, and the petrification still holds after it: it is
        // overridden for the scene, not removed.
        Assert.True(m_enemy.Status.IsPause);
    }

    [Theory, InlineData(Type.SuddenlyWin, eGamePhase.Victory), InlineData(Type.SuddenlyLose, eGamePhase.Defeat)]
    public void A_quest_can_end_the_battle(Type type, eGamePhase expected)
    {
        Hold(TestTalent.Create(type, Range.Owner));
        Assert.Equal(expected, Battle.Loop.Phase);
    }

    [Fact]
    public void The_quest_can_let_an_enemy_strike_a_unit_or_shoot_at_another_enemy()
    {
        m_field.Enemy([new(new(2, 0)), new(new(9, 0))], entryId: 13);
        Hold(TestTalent.Create(Type.AttackEnemyToPlayer, Range.Owner, [12], [1]));
        Assert.True(m_unit.InGameObjectData.CheckSameNowAnim("wait"));
        Hold(TestTalent.Create(Type.DrawMissile, Range.Owner, [12], [13]));
        // Enemy 12 shoots and 13 is the target, so the shooter must keep its full life.
        Assert.Equal(1000, m_enemy.Life);
    }

    [Theory, InlineData(0), InlineData(600)]
    public void A_unit_called_by_the_quest_walks_to_its_circle(int speed)
    {
        m_field.Point(5, 4, 1);
        // The unit goes to circle 5, which has to exist before the talent acts.
        int steps = Hold(TestTalent.Create(Type.SummonPlayer, Range.Owner, [1], [5], [4], [speed], [0]));
        var guest = Battle.SummonPointManager.GetSummonPoint(5)!.GetSummonCharacter();
        Assert.Equal(new Vector2(4, 1), guest!.GetPosition());
        // The waiting motion can be checked only on a figure with a skeleton; for others the test
        // accepts the arrival alone.
        Assert.True(guest.InGameObjectData.CheckSameNowAnim("wait") || !guest.InGameObjectData.IsSkeletonObject);
        // A speed of 0 does not mean standing still: the unit arrives too, but is allowed 300
        // steps instead of 60.
        Assert.InRange(steps, 2, speed == 0 ? 300 : 60);
    }

    [Fact]
    public void The_quest_can_add_an_enemy_to_a_road()
    {
        // Names the enemy 1001, the road 4 and the first row of the summon table. The new enemy
        // comes after the existing one in the list.
        Hold(TestTalent.Create(
            Type.SummonEnemy, Range.Owner, [1001], [4], [SampleGame.Tables.EnemySummonDataTable.table[0].id]));
        Assert.Equal([1, 1001], Battle.EnemyManager.GetBattleObjects().Select(static enemy => enemy.Data.Id));
    }

    [Theory]
    [InlineData(Type.SetTimeLimitWin, eGamePhase.Victory), InlineData(Type.SetTimeLimitLose, eGamePhase.Defeat)]
    public void A_time_limit_decides_the_battle(Type type, eGamePhase expected)
    {
        Hold(TestTalent.Create(type, Range.Owner, [3]));
        // With a limit of 3 the battle goes on for two steps and is decided by the third. The hold
        // itself uses up none of them.
        for (int step = 0; step < 2; step++) Battle.Loop.Step();
        Assert.Equal(eGamePhase.Main, Battle.Loop.Phase);
        Battle.Loop.Step();
        Assert.Equal(expected, Battle.Loop.Phase);
    }

    [Fact]
    public void The_quest_can_add_and_remove_circles_and_ways()
    {
        var start = m_field.Point(2, 1, 1);
        m_field.Point(3, 2, 1);
        m_field.Point(4, 3, 1);
        // Way 8 leads from circle 2 to circle 3, and PlayerRouteHide refers to it by this number
        // below.
        Battle.SummonPointManager.AddPlayerRoute(8, 2, 3, [new(1.5f, 2)]);

        Hold(TestTalent.Create(Type.AddSummonPointEdge, Range.Owner, [2], [3, 4], [1]));
        Assert.Equal([3, 4], start.GetEdgePointIndex());
        // Edges work in both directions: 2 is linked to 3 and 4, and 4 leads back to 2.
        Assert.Equal([2], Battle.SummonPointManager.GetSummonPoint(4)!.GetEdgePointIndex());
        Hold(TestTalent.Create(Type.PlayerRouteHide, Range.Owner, [8], [1]));
        Assert.Null(start.GetRoute(3));
        Hold(TestTalent.Create(Type.ChangeHideSummonPoint, Range.Owner, [2], [1]));
        Assert.True(start.IsHide);
    }

    [Fact]
    public void An_event_that_nobody_waits_for_goes_on_while_another_one_holds_the_battle()
    {
        List<string> told = [];
        // Tell is an iterator, so nothing is logged when it is called, only when the loop advances
        // it. Its yield hands control back once between beginning and end.
        Battle.Loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, _ => Tell("held")));
        Battle.Loop.AddMainPhaseEvent(new(eSimultaneousPattern.Separation, _ => Tell("separate")));
        Battle.Loop.EndStep();
        Battle.Loop.Step();
        // The separate event goes first although it was added second. Both begin before either
        // ends, so the held event does not stop the other one.
        Assert.Equal(["separate begins", "held begins", "separate ends", "held ends"], told);

        IEnumerable<IShown?> Tell(string name)
        {
            told.Add($"{name} begins");
            yield return null;
            told.Add($"{name} ends");
        }
    }

    int Hold(Talent talent, BattleObject? guest = null) => m_field.Hold(talent, m_unit.Call(guest));
}
