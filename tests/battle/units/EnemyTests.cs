/*
 * Checks enemies from their appearance to their end: reaching the lamp, dying, being revived,
 * changing character and being pushed aside. Most tests build a battle with Begin from JSON
 * entries, drive its loop with Steps or Loop.Step, and read the manager's list of enemies. First
 * takes the head of that list, so the loop has to put an enemy on the field before it is called.
 */
using static kvo.battle.tests.MapBattle;
using Range = kvo.database.TalentDefine.RangeType;

namespace kvo.battle.tests;

public sealed class EnemyTests
{
    /// <summary>
    /// These fragments start with a comma because they are appended to the fields of a JSON object.
    /// </summary>
    const string NoNeed = ",\"m_noNeedToDestroyFlag\":true", Boss = ",\"m_bossFlag\":true";

    [Theory]
    [InlineData("", false, 9)]
    [InlineData(NoNeed, false, 10)]
    [InlineData(Boss, false, 9)]
    [InlineData(Boss, true, 0)]
    public void An_enemy_that_reaches_the_lamp_costs_lights(string more, bool isEndless, int left)
    {
        // Of 10 lights a plain enemy costs one, one that need not be destroyed costs none, and a
        // boss costs one in a normal quest but all ten in an endless one. The second group does
        // not start by itself, so it sends nobody to the lamp here.
        var battle =
            Begin($"{Entry(1, Deploy(0, more: more))},{Entry(2, Deploy(5000), autoBoot: false)}",
                new() { coreLife = 10, isEndless = isEndless });

        // The first five steps run unconditionally, because an empty list at the start would
        // otherwise end the loop before the enemy has appeared. The limit of 1000 stops the loop
        // if the enemy never leaves.
        for (int i = 0; i < 1000 && (i < 5 || battle.EnemyManager.GetBattleObjects().Count > 0); i++)
            battle.Loop.Step();
        battle.Loop.Step();

        Assert.Equal(left, battle.CoreLife);
        Assert.Equal(0, battle.KillCount);
    }

    [Fact]
    public void A_boss_who_puts_out_all_lights_is_known_afterwards()
    {
        const int Quest = 10106;
        var witness = new Witness();
        var quest = SampleGame.Quests.First(static quest => quest.id == Quest);
        var battle = SamplePlayer.Begin(quest, [SamplePlayer.Unit(1, 1)], seed: 1, stage: witness);
        // The other enemies are killed as they appear, so that the boss is the one who reaches the
        // lamp. ToList takes a copy, because the loop must not depend on a list that a death may
        // change.
        while (battle.Loop.Step() != StepResult.Over)
            foreach (var enemy in battle.EnemyManager.GetBattleObjects().ToList())
                if (enemy is not BossEnemy) enemy.ChangeLife(0);

        Assert.Equal((eGamePhase.Defeat, 0), (battle.Loop.Phase, battle.CoreLife));
        Assert.IsType<BossEnemy>(Assert.Single(witness.Seen));
    }

    [Theory, InlineData("true", false), InlineData("false", true)]
    public void Some_enemies_can_not_be_hit_while_they_appear(string isInvincible, bool isTargetable)
    {
        string more = $",\"m_appAnimFlag\":true,\"m_appInvincibleFlag\":{isInvincible}";
        var battle = Begin(Entry(1, Deploy(0, more: more)));
        battle.Loop.Step();
        // The state is Appear in both cases; the invincible flag alone decides whether the enemy
        // can be targeted meanwhile. After 60 more steps it can be targeted either way.
        Assert.Equal((CharacterState.Type.Appear, isTargetable),
            (First(battle).ActionState, First(battle).IsTargetable));

        Steps(battle, 60);
        Assert.True(First(battle).IsTargetable);
    }

    [Fact]
    public void Every_enemy_draws_the_same_random_numbers_whether_or_not_it_stands_beside_the_road()
    {
        var beside = Begin(Entry(1, Deploy(0, more: ",\"m_randomFlag\":true")));
        var on = Begin(Entry(1, Deploy(0)));
        beside.Loop.Step();
        on.Loop.Step();

        Assert.NotEqual(Vector2.Zero, First(beside).DrawOffset);
        Assert.InRange(First(beside).DrawOffset.X, -0.1f, 0.1f);
        Assert.Equal(Vector2.Zero, First(on).DrawOffset);
        // The offset differs but the generator's state does not, so setting the flag for one enemy
        // leaves the later random numbers of the battle unchanged.
        Assert.Equal(beside.Random.State, on.Random.State);
    }

    [Fact]
    public void Slaves_die_with_their_boss_and_can_be_revived_once()
    {
        var battle =
            Begin($"{Entry(1, Deploy(0, more: Boss))},{Entry(2, $"{Deploy(0)},{Deploy(0)}", autoBoot: false)}");
        battle.Loop.Step();
        var boss = First(battle);
        // The master is set before the group opens, so that its enemies are linked to the boss as
        // they appear. The boss has index 0 and they get 1 and 2.
        battle.MapManager.SetGroupSlaveMasterAppIndex(2, boss.AppIndex);
        battle.MapManager.AddOpenGroup(2);
        battle.Loop.Step();
        Assert.Equal([1, 2], boss.SlaveAppIndexes);

        var slaves = battle.EnemyManager.GetBattleObjects().Skip(1).ToList();
        slaves[0].Dead();
        Steps(battle, 100);
        // The second call must have no effect. The dead slave 1 returns once, under the new index
        // 3 at the end of the list, which gives 0, 2, 3.
        battle.EnemyManager.ResurrectionEnemyBySlaveMasterAppIndex(boss.AppIndex);
        battle.EnemyManager.ResurrectionEnemyBySlaveMasterAppIndex(boss.AppIndex);
        Assert.Equal([0, 2, 3], battle.EnemyManager.GetBattleObjects().Select(enemy => enemy.AppIndex));
        Assert.True(battle.EnemyManager.GetBattleObjects()[^1].IgnoreDestroyTargetFlag);

        boss.Dead();
        // Slave 2 and the revived slave 3 both go with the boss, so a new index does not break the
        // link to the master.
        Steps(battle, 2);
        Assert.Empty(battle.EnemyManager.GetBattleObjects());
    }

    [Fact]
    public void An_enemy_that_changes_its_character_keeps_its_place_and_its_percentage_of_life()
    {
        var battle = Begin(Entry(1, Deploy(0)));
        Steps(battle, 20);
        var enemy = First(battle);
        enemy.ChangeLife(40);
        var place = enemy.GetPosition();

        enemy.SetModeChangeID(Kabu);
        battle.Loop.Step();

        Assert.Equal(Kabu, enemy.Data.Id);
        // A change during life keeps the percentage, whereas a change on death brings the enemy
        // back with full life. The small tolerance for the place leaves room for the one step
        // taken meanwhile.
        Assert.Equal(40, enemy.LifePercent);
        Assert.InRange(Vector2.Distance(place, enemy.GetPosition()), 0f, 0.02f);
        Assert.Equal(0, enemy.AppIndex);
    }

    /// <summary>One is revived, and the other one comes back by itself as another character.</summary>
    [Theory, InlineData(Moku, 100), InlineData(1015, 35)]
    public void An_enemy_that_was_slowed_down_comes_back_where_it_fell(int enemy, int steps)
    {
        var battle = Begin(Entry(1, Deploy(0, enemy)));
        battle.Loop.Step();
        TestTalent.Create((int)eBuffType.MoveSpeedRateMinus, Range.Owner, [60]).Act(First(battle).Call());
        Steps(battle, 50);
        // The place is read before the death. A slowed enemy has covered less road than its number
        // of steps at normal speed would give, so a place worked out that way would be too far
        // ahead.
        var place = First(battle).GetPosition();
        First(battle).ChangeLife(0);
        Steps(battle, steps);
        // The invalid index stands for enemies without a master, which is how the single enemy
        // here is revived.
        battle.EnemyManager.ResurrectionEnemyBySlaveMasterAppIndex(CreateElementEnemyData.InvalidSlaveMasterAppIndex);
        Assert.InRange(Vector2.Distance(place, First(battle).GetPosition()), 0f, 0.01f);
    }

    [Fact]
    public void A_boss_that_comes_back_as_another_one_still_puts_the_lamp_out()
    {
        const int Storm = 1015, WeepingStorm = 1016;
        var battle = Begin(Entry(1, Deploy(0, Storm)));
        Steps(battle, 20);
        var boss = First(battle);
        boss.ChangeLife(0);
        // The steps cover the return as the other character and its walk along the rest of the
        // road.
        Steps(battle, 2000);
        Assert.Equal((WeepingStorm, 0), (boss.Data.Id, battle.CoreLife));
    }

    [Fact]
    public void A_boss_that_comes_back_as_another_one_forgets_what_it_was_about_to_do()
    {
        const int WeepingStorm = 1028, Coat = 1029, LightningForAll = 4;
        var battle = Begin(Entry(1, Deploy(0, WeepingStorm)));
        Steps(battle, 20);
        var boss = First(battle);
        boss.AllocateSpecialActionData(LightningForAll, 0, null);
        // Stops at the first step that shows the new id, so the check sees what was carried over
        // from the old character.
        boss.ChangeLife(0);
        while (boss.Data.Id != Coat) Steps(battle, 1);
        Assert.False(boss.SpecialAction.IsExistData);
    }

    [Fact]
    public void An_enemy_that_the_stage_removes_does_not_count_as_beaten()
    {
        const int Name = 12;
        var battle = Begin(Entry(1, Deploy(0, more: $",\"m_entryId\":{Name}")));
        battle.Loop.Step();
        var enemy = First(battle);
        enemy.AddAdditionalTalent(Talent.Create(TalentDefine.Type.ModeChange, Trigger.Dead, Kabu));
        enemy.ChangeLife(0);
        // The first death only changes the character. The enemy has to be back and alive before
        // the removal is tested, and neither event may raise the kill count.
        Steps(battle, 60);
        Assert.Equal((Kabu, false), (First(battle).Data.Id, enemy.IsDead));

        battle.EnemyManager.DestroyObjectByEntryId(Name);
        Assert.Equal((true, 0), (enemy.IsLost, battle.KillCount));
    }

    /// <summary>The road goes from -1 to 1. The unit lands beside the enemy.</summary>
    [Theory]
    [InlineData(100, -0.1f, 1)]
    [InlineData(100, 0.1f, -1)]
    [InlineData(1, 0f, 0)] // no enemy is pushed back from its first place
    public void A_unit_that_arrives_pushes_enemies_away_along_their_road_where_they_stand_still(
        int steps, float beside, int direction)
    {
        const int Healer = 1006;
        var battle = Begin(Entry(1, Deploy(0, Healer)));
        Steps(battle, steps);
        var enemy = First(battle);
        var place = enemy.GetPosition();
        // A unit 0.1 before the enemy pushes it forward (1), and one 0.1 beyond it pushes it back
        // (-1). After a single step the enemy is still at the start of its road and stays there
        // (0).
        var point = new SummonPoint(battle, 1, eSummonPointType.All, new(place + new Vector2(beside, 0)));
        battle.SummonPointManager.AddPoint(point);
        // Great life and no power keep the fight from ending before the positions are compared.
        var unit = battle.PlayerManager.AddBattleObject(new(TestField.Record(life: 100000, power: 0), point))!;

        Steps(battle, 60);

        Assert.True(enemy.IsBlocking);
        Assert.Equal(direction, MathF.Sign(enemy.GetPosition().X - place.X));
        // A pushed enemy ends up outside the unit's block range and yet counts as blocking; one
        // that was not pushed is still inside it.
        Assert.Equal(direction == 0, unit.InBlockRange(enemy.GetPosition(), 25));
        Assert.True(enemy.InGameObjectData.CheckSameNowAnim("wait"));
    }

    static Enemy First(GameSystem battle) => battle.EnemyManager.GetBattleObjects()[0];

    static void Steps(GameSystem battle, int count)
    {
        for (int i = 0; i < count; i++) battle.Loop.Step();
    }

    /// <summary>
    /// Records who broke through, in order, so that a test can check both the enemy and the number
    /// of calls.
    /// </summary>
    sealed class Witness : IBattleStage
    {
        public List<Enemy> Seen { get; } = [];
        public void BrokeThrough(Enemy by) => Seen.Add(by);
    }
}
