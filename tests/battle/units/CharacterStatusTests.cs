/*
 * Checks how conditions put on a character change what it does while the battle runs step by step.
 * A test places a unit or an enemy on its TestField, applies a talent through the character's
 * Call() or sets the enemy up to change on death, and steps the field before it reads the result.
 * The step counts are chosen against attack intervals and the length of conditions, so a change to
 * one number means checking the others.
 */
using Range = kvo.database.TalentDefine.RangeType;

namespace kvo.battle.tests;

public class CharacterStatusTests
{
    readonly TestField m_field = new();

    /// <summary>
    /// The last array sets how many steps the condition lasts, and the callers' step counts rely on
    /// it.
    /// </summary>
    static void Strike(Character character, eBuffType condition, int steps) =>
        TestTalent.Create((int)condition, Range.Owner, [100], [steps]).Act(character.Call());

    [Fact]
    public void A_stun_interrupts_an_attack_before_its_hit()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 20));
        m_field.Enemy([new(new(0.5f, 0)), new(new(9, 0))]);
        // With an interval of 20, step 25 falls after the start of the attack but before its hit,
        // so AttackTimes is still 0 below.
        m_field.Steps(25);
        Assert.Equal(CharacterState.Type.Attacking, unit.ActionState);

        Strike(unit, eBuffType.Stun, 40);
        m_field.Steps(30);
        Assert.Equal((CharacterState.Type.Stun, 0), (unit.ActionState, unit.AttackTimes));

        // The interval between attacks was counted meanwhile, so the enemy attacks soon after the end of the stun.
        m_field.Steps(30);
        Assert.Equal(1, unit.AttackTimes);
    }

    [Fact]
    public void A_petrified_unit_stands_still_until_the_time_of_the_petrification_is_over()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0));
        unit.SetMoveRoute([new(new(0, 0)), new(new(2, 0))], 0, 0, 0);
        m_field.Steps(20);
        Strike(unit, eBuffType.Petrifaction, 30);
        // Two steps let the condition take hold before the place is read. 2 + 25 = 27 is still
        // within the 30 steps, and 20 more lead past them.
        m_field.Steps(2);
        float place = unit.GetPosition().X;
        m_field.Steps(25);
        Assert.Equal((place, CharacterState.Type.Petrifaction), (unit.GetPosition().X, unit.ActionState));

        m_field.Steps(20);
        Assert.True(unit.GetPosition().X > place);
    }

    [Theory]
    [InlineData(eBuffType.RegenerateActual, 5, 1, 505)]
    [InlineData(eBuffType.RegenerateActual, 5, 31, 510)]
    [InlineData(eBuffType.SlipActual, 5, 31, 490)]
    public void Regeneration_and_poison_change_the_life_once_a_second(
        eBuffType type, int points, int steps, int expected)
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0));
        unit.Damage(500, null);
        TestTalent.Create((int)type, Range.Owner, [points], [500]).Act(unit.Call());
        // Points act at step 1 and again at step 31: 500 + 5 = 505, then 510, or 500 - 2 * 5 = 490
        // for the slip.
        m_field.Steps(steps);
        Assert.Equal(expected, unit.Life);
    }

    [Fact]
    public void An_inciting_unit_attracts_all_attacks()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0));
        TestTalent.Create((int)eBuffType.Incite, Range.Owner, [50]).Act(unit.Call());
        m_field.Steps(1);
        Assert.Equal(100000, unit.Hate);
        m_field.Steps(60);
        Assert.Equal(0, unit.Hate);
    }

    [Fact]
    public void An_enemy_that_changes_its_character_on_death_returns_to_the_field()
    {
        var enemy = m_field.Enemy([new(new(1, 0)), new(new(9, 0))]);
        enemy.IsImmortal = false;
        m_field.Steps(5);
        enemy.SetModeChangeID(MapBattle.Kabu);
        enemy.AddAdditionalTalent(
            Talent.Create(TalentDefine.Type.ModeChange, TalentDefine.TriggerTiming.Dead, MapBattle.Kabu));
        enemy.Damage(5000, null);
        m_field.Steps(1);
        Assert.Empty(m_field.Battle.EnemyManager.GetBattleObjects());

        m_field.Steps(60);
        // The same object comes back, with a new id and full life, so references to it stay valid.
        Assert.Same(enemy, Assert.Single(m_field.Battle.EnemyManager.GetBattleObjects()));
        Assert.Equal((MapBattle.Kabu, 100), (enemy.Data.Id, enemy.LifePercent));
        Assert.Equal(0, m_field.Battle.KillCount);
    }
}
