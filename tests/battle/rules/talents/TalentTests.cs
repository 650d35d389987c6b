/*
 * Offers talents to an executor in a battle without fighters and checks when they act, how often,
 * and what is undone. Offer does this for the passive trigger and returns whether the talent acts;
 * Cost shows the effect, as the talents from Dearer raise a price of 10. Other tests look at the
 * timing chosen for each type, at numbers that grow with the level, and at a text that travels
 * from an ability to the stage.
 */
using Kind = kvo.database.eTalentCondType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class TalentTests
{
    readonly GameSystem m_battle = new TestField().Battle;
    /// <summary>
    /// Remembers the talents that are on, so a test has to use the same executor for offering and
    /// undoing. xUnit creates the class anew for each test, which keeps tests apart.
    /// </summary>
    readonly TalentExecutor m_executor = new();

    TalentCall Call => new(m_battle);

    /// <summary>
    /// The price of a unit that usually costs 10 points. The talents here change it while they are active.
    /// </summary>
    int Cost => m_battle.SortieCostManager.ConvertCost(10, TestField.Record());

    [Fact]
    public void A_passive_talent_acts_while_its_condition_holds_and_is_undone_afterwards()
    {
        // The talent may act only while a time limit is running with more than 0 left.
        var talent = Dearer(3, trigger: InvokingConditionTests.Row(Kind.TimeLimit, ">", 0));
        Assert.False(Offer(talent));
        Assert.Equal(10, Cost);

        for (int time = 1; time <= 2; time++)
        {
            m_battle.TimeLimit.SetData(1, bringsVictory: false, static () => { });
            Assert.True(Offer(talent));
            // Offering it again while it acts neither adds another 3 nor counts as a new
            // activation.
            Assert.True(Offer(talent));
            Assert.Equal((13, time), (Cost, talent.ActivateCount));

            // Counts the limit of 1 down to 0. The condition fails from then on, and the next
            // offer takes the effect back.
            m_battle.TimeLimit.Action();
            Assert.False(Offer(talent));
            Assert.Equal(10, Cost);
        }
    }

    [Fact]
    public void A_talent_acts_as_often_as_its_limit_allows_and_what_it_has_done_stays()
    {
        var talent = Dearer(3, trigger: InvokingConditionTests.Row(Kind.Limit, "", 1));
        Assert.True(Offer(talent));
        // False means only that it doesn't act again. The price stays at 13, unlike with a
        // condition that has stopped holding.
        Assert.False(Offer(talent));
        Assert.Equal(13, Cost);

        // Unloading undoes the effect but doesn't give back the one allowed use.
        talent.UnloadExeTalent(m_executor);
        Assert.False(Offer(talent));
        Assert.Equal(10, Cost);
    }

    [Fact]
    public void An_executor_can_undo_its_talents_or_leave_them_on_for_good()
    {
        Assert.True(Offer(Dearer(3)));
        // After Forget the executor no longer knows the talent, so Clear can't undo it and 13
        // becomes the new normal price. The talent of 4 that follows is still known and goes away.
        m_executor.Forget();
        m_executor.Clear();
        Assert.Equal(13, Cost);

        Assert.True(Offer(Dearer(4)));
        m_executor.Clear();
        Assert.Equal(13, Cost);
    }

    /// <summary>
    /// The trigger written in the table isn't always the one that counts: Manual is treated as
    /// Passive for AddCost, and DamageUp moves from Passive to Attack, where damage is worked out.
    /// Activate.None marks combinations that have no effect.
    /// </summary>
    [Theory]
    [InlineData(Type.AddCost, Trigger.Passive, Trigger.Passive, Activate.Instant)]
    [InlineData(Type.AddCost, Trigger.Manual, Trigger.Passive, Activate.Instant)]
    [InlineData(Type.AddCost, Trigger.Attack, Trigger.Attack, Activate.None)] // It never acts.
    [InlineData(Type.AddCost, Trigger.Result, Trigger.Result, Activate.Instant)]
    [InlineData(Type.AddCost, Trigger.SummonMatchAttribute, Trigger.SummonMatchAttribute, Activate.None)]
    [InlineData(Type.AddCost, Trigger.EvacuateSlaveDestroy, Trigger.EvacuateSlaveDestroy, Activate.Instant)]
    [InlineData(Type.AddCost, Trigger.PlayAttack, Trigger.PlayAttack, Activate.Instant)]
    [InlineData(Type.AddCost, Trigger.Organize, Trigger.Organize, Activate.None)]
    [InlineData(Type.DamageUp, Trigger.Passive, Trigger.Attack, Activate.BeforeCalcForAttacker)]
    [InlineData(Type.DropItem, Trigger.Passive, Trigger.None, Activate.None)] // It needs two rows of numbers.
    public void The_kind_of_a_talent_decides_when_it_is_triggered_and_when_it_acts(
        Type type, Trigger written, Trigger offered, Activate acts)
    {
        var action = Talent.Create(type, written, 1).Action!;
        Assert.Equal((offered, acts), (action.TriggerTiming, action.ActivateTiming));
    }

    [Fact]
    public void Numbers_with_a_maximum_grow_with_the_level()
    {
        var row = new cAbilityTalent
        {
            talentId = (int)Type.AddCost, param = { new() { num = [10, 10, 7] } },
            maxParam = { new() { num = [21, 0] } }
        };
        // Halfway between 10 and 21 is 15.5, cut off to 15. A maximum of 0, or none at all, leaves
        // the number as it is, hence 10 and 7. Numbers and rows that don't exist read as 0.
        var talent = new Talent(row, 0.5f);
        Assert.Equal(
            (15, 10, 7, 0, 0),
            (talent.GetParam(0), talent.GetParam(0, 1), talent.GetParam(0, 2), talent.GetParam(0, 3),
                talent.GetParam(1)));
        // An action takes the index of a row here, so 1 asks for a second row and not for the 10
        // beside the 15.
        Assert.Equal((15, 0), (talent.Action!.GetParam(0), talent.Action.GetParam(1)));
        Assert.Equal(21, new Talent(row, 1f).GetParam(0));
    }

    [Fact]
    public void A_talent_that_is_meant_to_be_lent_acts_only_where_it_is_lent()
    {
        var talent = Dearer(3, trigger: InvokingConditionTests.Row(Kind.GiveTalent, "", 2));
        Assert.Equal(2, talent.GetGiveIndex());
        // Offered in the ordinary way, by its own holder, it does nothing even though it is
        // passive.
        Assert.False(Offer(talent));
        Assert.True(
            talent.RegistExeTalentData(m_executor, Trigger.Passive, Call, isGiveAction: true, isGiveEnable: true));
        Assert.Equal(13, Cost);

        // The talent isn't lent any more.
        Assert.False(
            talent.RegistExeTalentData(m_executor, Trigger.Passive, Call, isGiveAction: true, isGiveEnable: false));
        Assert.Equal(10, Cost);
    }

    /// <summary>
    /// Writes down the treasures it is told of. The other members of the interface keep their
    /// default bodies.
    /// </summary>
    sealed class TreasureStage : IBattleStage
    {
        public List<string> Told { get; } = [];

        public void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) =>
            Told.Add($"{point.Id}: {category} {itemName} {rewardNumber}");
    }

    [Fact]
    public void The_texts_of_a_talent_reach_its_action()
    {
        var stage = new TreasureStage();
        var field = new TestField(stage);
        field.Point(5, 0, 0);
        var option = new TalentOption();
        // The ability learns from this option at which summon point the treasure lies; the 5 at
        // the start of the expected text is this id.
        option.Set(TalentOption.ValueType.SummonPoint, 5);

        var treasure = new Ability(SampleGame.Tables, SampleGame.Tables.SummonPointTable.GetData(4)!, null);
        Assert.True(
            treasure.RegistExeTalentData(m_executor, Trigger.GetTreasure, new(field.Battle, null, null, option)));
        field.Battle.SetCoreLife(0); // With a lost battle the map isn't asked, which this field doesn't have.
        field.Battle.Loop.EndStep();
        Assert.Equal(["5: unit_exp wallet.unit_exp.firefly_s 1"], stage.Told);
    }

    /// <summary>
    /// True as long as the talent is acting, also when it was already on before the call.
    /// </summary>
    bool Offer(Talent talent) => talent.RegistExeTalentData(m_executor, Trigger.Passive, Call);

    static Talent Dearer(int points, cAbilityTrigger? trigger = null)
    {
        var row = new cAbilityTalent
        {
            talentId = (int)Type.CostChange, triggerData = trigger is null ? [] : [trigger],
        };
        // The points are the only number of the talent, and without a maximum the level rate of 0
        // in the next line doesn't matter.
        row.AddParam([points]);
        return new(row, 0f);
    }
}
