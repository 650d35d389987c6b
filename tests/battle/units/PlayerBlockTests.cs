/*
 * Checks when a unit holds enemies that walk along a road and when it lets them go. Attackers
 * sends enemies from -2 towards 2 while the unit stands at 0, so a held enemy stays below 0 and
 * one that got past ends beyond 1. Most units get an attack interval of 9999, which keeps them
 * from striking during the test. The tests then change one thing, such as the unit's state or the
 * kind of circle, and look at IsBlocking and positions.
 */
namespace kvo.battle.tests;

public class PlayerBlockTests
{
    static readonly IReadOnlyList<cMapPointData1> Road = [new(new(-2, 0)), new(new(2, 0))];

    readonly TestField m_field = new();

    /// <summary>Creates enemies that walk into a unit on their road, one step after the other.</summary>
    Enemy[] Attackers(int count, CharacterType.Move moveType = CharacterType.Move.Ground)
    {
        // The step between two enemies staggers them, so they reach the unit in the order of the
        // array and the first ones are those it blocks.
        var enemies = new Enemy[count];
        for (int i = 0; i < count; i++)
        {
            enemies[i] = m_field.Enemy(Road, moveSpeed: 200, moveType: moveType);
            m_field.Steps(1);
        }
        return enemies;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_unit_blocks_up_to_its_number_and_lets_the_other_enemies_pass(int blockNum)
    {
        var unit = m_field.Unit(
            m_field.Point(1, 0, 0, eSummonPointType.Near), TestField.Record(attackInterval: 9999, blockNum: blockNum));
        var enemies = Attackers(3);
        m_field.Steps(180);

        // With 0 the blocked slice is empty and three enemies pass; with 2 the first two are held
        // and the third passes.
        Assert.Equal(enemies[..blockNum], unit.AttackData.BlockList);
        Assert.All(enemies[..blockNum], enemy => Assert.True(enemy.IsBlocking && enemy.GetPosition().X < 0));
        Assert.All(enemies[blockNum..], enemy => Assert.True(!enemy.IsBlocking && enemy.GetPosition().X > 1));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_blocked_enemy_goes_on_when_the_unit_has_left_or_can_not_be_attacked_any_more(bool hasLeft)
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 9999));
        var enemy = Attackers(1)[0];
        m_field.Steps(150);
        float held = enemy.GetPosition().X;
        Assert.True(enemy.IsBlocking);

        // Leaving the field and becoming invincible are two separate ways to lose the hold, and
        // both must free the enemy.
        if (hasLeft) unit.Evacuate(isPseudo: false);
        else unit.EnableActingInvincible();
        m_field.Steps(30);
        Assert.True(!enemy.IsBlocking && enemy.GetPosition().X > held + 0.4f);
    }

    [Fact]
    public void A_unit_still_holds_its_enemies_while_it_gets_up_again()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 9999));
        var enemy = Attackers(1)[0];
        m_field.Steps(150);
        var held = enemy.GetPosition();

        unit.Revive(30, extraMotionId: 0);
        // 20 of the 30 steps of the revival have passed, so the unit is still getting up, and the
        // enemy must not have moved at all.
        m_field.Steps(20);
        Assert.Equal((CharacterState.Type.Revival, held), (unit.ActionState, enemy.GetPosition()));
    }

    [Fact]
    public void A_stunned_unit_lets_go_of_an_enemy_that_falls()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 9999));
        var enemy = Attackers(1)[0];
        m_field.Steps(150);
        TestTalent.Create((int)eBuffType.Stun, TalentDefine.RangeType.Owner, [100], [100]).Act(unit.Call());
        // The stun lasts 100 steps, so it is still on when the enemy falls. The release therefore
        // can't wait until the unit acts again.
        m_field.Steps(2);
        Assert.True(unit is { Status.IsStun: true, IsBlocking: true });

        enemy.Dead();
        m_field.Steps(1);
        Assert.False(unit.IsBlocking);
    }

    [Fact]
    public void Flying_enemies_can_not_be_blocked()
    {
        m_field.Unit(m_field.Point(1, 0, 0));
        var enemy = Attackers(1, CharacterType.Move.Fly)[0];
        m_field.Steps(180);
        Assert.True(enemy.GetPosition().X > 1);
    }

    /// <summary>Shooters don't block anybody on circles for shooters.</summary>
    [Theory]
    [InlineData(eSummonPointType.Far, eSummonPointType.Far, false)]
    [InlineData(eSummonPointType.All, eSummonPointType.Far, false)]
    [InlineData(eSummonPointType.All, eSummonPointType.All, true)]
    [InlineData(eSummonPointType.Near, eSummonPointType.Near, true)]
    public void The_kind_of_circle_decides_whether_a_unit_blocks_enemies(
        eSummonPointType summonType, eSummonPointType circle, bool blocks)
    {
        // The second and third cases differ in the circle alone: a unit of type All blocks on a
        // circle of type All but not on one of type Far.
        m_field.Unit(m_field.Point(1, 0, 0, circle), TestField.Record(attackInterval: 9999, summonType: summonType));
        var enemy = Attackers(1)[0];
        m_field.Steps(150);
        Assert.Equal(blocks, enemy.IsBlocking);
    }
}
