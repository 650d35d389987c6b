/*
 * The unit stands where the enemy starts its walk, and one step has passed before a test begins.
 * Some talents act directly through TestTalent; others are lent with Lend or attached for an event
 * with Timed, and these need steps of the field before they show. Clearing an executor, evacuating
 * the unit or letting it die then shows what has to end with the talent.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

/// <summary>Talents that change what a fighter can do, tested with one unit and one enemy.</summary>
public class FighterActionTests
{
    readonly TestField m_field = new();
    readonly Player m_unit;
    readonly Enemy m_enemy;

    public FighterActionTests()
    {
        m_unit = m_field.Unit(m_field.Point(1, 0, 0));
        m_enemy = m_field.Enemy([new(new(1, 0)), new(new(9, 0))]);
        m_field.Steps(1);
    }

    [Fact]
    public void An_ability_can_lend_talents_to_other_units()
    {
        // The GiveTalent condition marks this row as one to be lent under the number 3. The
        // AddTalent row below names the same 3, and the two must match for the friend to receive
        // the 40.
        var row = new cAbilityTalent
        {
            talentId = (int)eBuffType.PowerActualPlus,
            triggerData = [cAbilityTrigger.Create((int)eTalentCondType.GiveTalent, 3, null)],
        };
        row.AddParam([40]);
        var give = new cAbilityTalent { talentId = (int)Type.AddTalent, range = (int)Range.FriendAll };
        give.AddParam([3]);
        var friend = m_field.Unit(m_field.Point(2, 5, 0));
        // Both rows have to be in one ability, as the lending row finds the lent one by its
        // number.
        var ability = new Ability(SampleGame.Tables, new cAbilityData { talentList = [row, give] }, m_unit.Data);
        var executor = new TalentExecutor();
        ability.RegistExeTalentData(executor, TalentDefine.TriggerTiming.Passive, m_unit.Call());

        m_field.Steps(3);
        Assert.Equal(140, friend.Power);
        // Ending the lender's talent must also take the lent one back from the friend, whose power
        // returns from 140 to 100.
        executor.Clear();
        m_field.Steps(3);
        Assert.Equal(100, friend.Power);
    }

    [Fact]
    public void What_a_lent_talent_does_ends_when_its_borrower_leaves()
    {
        Lend(Type.CostChange, 7);
        m_field.Steps(2);
        // The price of 10 rises by the lent 7.
        Assert.Equal(17, m_unit.Cost);

        m_unit.Evacuate(isPseudo: false);
        m_field.Steps(1);
        Assert.Equal(10, m_unit.Cost);
    }

    [Fact]
    public void A_talent_that_was_lent_to_a_dying_fighter_does_not_act_when_it_comes_back()
    {
        Lend(Type.AddCost, 50);
        // Gives the unit a change of mode on its death, so that it comes back instead of being
        // removed.
        m_unit.AddAdditionalTalent(Timed(Type.ModeChange, TalentDefine.TriggerTiming.Dead, 1));
        m_field.Steps(1);
        // Read after the step in which the lent talent could act, so only a further 50 would show
        // as a difference.
        int before = m_field.Battle.SortieCostManager.Point;

        m_unit.ChangeLife(0);
        m_field.Steps(60);
        // Steps of the field must not bring points by themselves, or 60 of them would change the
        // number even without the lent talent.
        Assert.Equal((false, before), (m_unit.IsDeleteStandby, m_field.Battle.SortieCostManager.Point));
    }

    [Fact]
    public void A_played_attack_does_no_damage_but_triggers_talents()
    {
        m_unit.AddAdditionalTalent(Timed(Type.AddCost, TalentDefine.TriggerTiming.PlayAttack, 9));
        int before = m_field.Battle.SortieCostManager.Point;
        TestTalent.Create(Type.PlayAttack, Range.Owner, [0], [0]).Act(m_unit.Call());
        m_field.Steps(TestField.AttackSteps);
        // The enemy keeps its 1000 life although the attack runs through; the 9 points come from
        // the talent that waits for PlayAttack.
        Assert.Equal((1000, before + 9), (m_enemy.Life, m_field.Battle.SortieCostManager.Point));
    }

    /// <summary>
    /// The change takes place in a later step and not in Act. Clearing the executor in between
    /// therefore leaves the enemy with the id 1.
    /// </summary>
    [Theory, InlineData(false, 1001), InlineData(true, 1)]
    public void An_enemy_changes_its_character_unless_the_talent_ends_before(bool isCalledOff, int expected)
    {
        var executor = TestTalent.Create(Type.ModeChange, Range.Owner, [1001]).Act(m_enemy.Call());
        if (isCalledOff) executor.Clear();
        m_field.Steps(2);
        Assert.Equal(expected, m_enemy.Data.Id);
    }

    [Fact]
    public void A_fighter_that_acts_in_a_scene_can_not_be_a_target()
    {
        TestTalent.Create(Type.ActingInvincible, Range.Guest).Act(m_unit.Call(m_enemy));
        // Asks for the collider to be active, which must not make the enemy a target while the
        // talent holds.
        m_enemy.UpdateActiveCollider(true);
        Assert.False(m_enemy.IsTargetable);
    }

    /// <summary>
    /// The percentage refers to the full life of 1000, so 50 leaves 500. At 0 the enemy counts as
    /// dead.
    /// </summary>
    [Theory, InlineData(50, 500, false), InlineData(0, 0, true)]
    public void Life_can_be_set_to_a_percentage(int percent, int expected, bool isDead)
    {
        TestTalent.Create(Type.ChangeHP, Range.Guest, [percent]).Act(m_unit.Call(m_enemy));
        Assert.Equal((expected, isDead), (m_enemy.Life, m_enemy.IsDead));
    }

    [Fact]
    public void With_the_talent_a_skill_goes_on_while_the_unit_moves()
    {
        var executor = TestTalent.Create(Type.MovableSkill, Range.Owner).Act(m_unit.Call());
        Assert.True(m_unit.IsMovableSkill);
        executor.Clear();
        Assert.False(m_unit.IsMovableSkill);
    }

    [Fact]
    public void A_ban_on_flying_affects_only_units_that_come_later()
    {
        TestTalent.Create(Type.MoveFlyBan, Range.Owner, [1]).Act(m_unit.Call());
        // The second unit is created here, after the ban began, and takes it over. The one already
        // on the field stays free of it.
        Assert.Equal((false, true), (m_unit.IsMoveFlyBan, m_field.Unit(m_field.Point(2, 5, 0)).IsMoveFlyBan));
    }

    [Theory, InlineData(3, 1), InlineData(4, 0)]
    public void A_talent_protects_from_one_kind_of_weather(int weather, int expected)
    {
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.Weather, weather);
        // Result starts at 0, meaning no protection, and the talent raises it to 1 only if the
        // weather in the option is its own 3.
        option.Set(TalentOption.ValueType.Result, 0);
        TestTalent.Create(Type.ResistWeather, Range.Owner, [3]).Act(m_unit.Call(option: option));
        Assert.Equal(expected, option.GetResult(TalentOption.ValueType.Result));
    }

    /// <summary>
    /// Puts a lent talent on the unit as a permanent buff, without a lender or an ability. It ends
    /// only with the buff, for example when the unit leaves.
    /// </summary>
    void Lend(Type type, int number)
    {
        var row = new cAbilityTalent
        {
            talentId = (int)type,
            triggerData = [cAbilityTrigger.Create((int)eTalentCondType.GiveTalent, 1, null)],
        };
        row.AddParam([number]);
        m_unit.AddBuff(new BuffTalent([new Talent(row, maxParamRate: 0)], BuffBase.Permanent));
    }

    static Talent Timed(Type type, TalentDefine.TriggerTiming timing, int number) =>
        Talent.Create(type, timing, number);
}
