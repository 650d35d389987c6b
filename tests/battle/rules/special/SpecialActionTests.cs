/*
 * Plays special actions in the real battle loop. The constructor builds the map objects, places a
 * unit and an enemy 1.2 units to its right, enters the main phase and lets two steps pass. Tests
 * start an action through a talent on the unit itself, then step up to or past its waiting time
 * and compare the enemy's life of 1000.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

/// <summary>
/// Special actions of the sample game: a blow around a place in front of the enemy, and lightning at a unit.
/// </summary>
public class SpecialActionTests
{
    const int Stamp = 1, StampWait = 60, Lightning = 3, LightningWait = 75;

    readonly TestField m_field = new();
    readonly Player m_unit;
    readonly Enemy m_enemy;

    public SpecialActionTests()
    {
        Battle.MapManager.CreateObjectData();
        // With a range of -1 the unit's ordinary attacks reach nobody, so damage comes from the
        // special action.
        m_unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackRange: -1));
        m_enemy = m_field.Enemy([new(new(1.2f, 0)), new(new(9, 0))]);
        Battle.Loop.ChangePhase(eGamePhase.Main);
        Steps(2);
    }

    GameSystem Battle => m_field.Battle;

    [Fact]
    public void A_special_action_shows_its_area_before_it_hits()
    {
        m_unit.SetLookAtRight(true);
        TestTalent.Create(Type.SetCharacterSpecialAction, Range.Owner, [Stamp]).Act(m_unit.Call());
        Steps(2);
        var omen = Assert.Single(m_unit.SpecialAction.OmenRanges);
        // The circle lies 0.4 in front of the unit, which leaves the enemy 0.8 from its centre and
        // well within 120 pixels.
        Assert.Equal((new Vector2(0.4f, 0), 120), (omen.CenterPosition, omen.Range));

        // 57 steps after the start, just before the wait of 60 is over.
        Steps(StampWait - 5);
        Assert.Equal(1000, m_enemy.Life);
        Steps(5 + TestField.AttackSteps + 10);
        Assert.Equal(880, m_enemy.Life);
        Assert.True(m_enemy.Status.IsStun);
        Assert.Empty(m_unit.SpecialAction.OmenRanges);
        Assert.Equal(CharacterState.Type.Wait, m_unit.ActionState);
    }

    [Fact]
    public void Special_actions_that_need_a_target_wait_for_one()
    {
        Assert.True(m_unit.IsCanSpecialAction(Lightning));
        // An invincible enemy can't be a target, and there is no other.
        m_enemy.EnableActingInvincible();
        Assert.False(m_unit.IsCanSpecialAction(Lightning));
        Assert.True(m_unit.IsCanSpecialAction(Stamp));
    }

    [Fact]
    public void An_announced_special_action_hits_the_place_where_its_target_stood()
    {
        TestTalent.Create(Type.SetCharacterSpecialAction, Range.Owner, [Lightning]).Act(m_unit.Call());
        // These steps fix the place of the strike; moving the enemy only afterwards lets it
        // escape.
        Steps(2);
        m_enemy.SetPosition(new(5, 0));
        Steps(LightningWait + TestField.AttackSteps + 10);
        Assert.Equal(1000, m_enemy.Life);
        Assert.True(m_unit.IsLookAtRight);
    }

    void Steps(int count)
    {
        for (int i = 0; i < count; i++) Battle.Loop.Step();
    }
}
