/*
 * Checks whom the collision manager finds as targets, as blocked enemies and inside a box, with
 * units and enemies placed on a small test field.
 */
namespace kvo.battle.tests.core;

public sealed class CollisionManagerTests
{
    readonly TestField m_field = new();

    [Fact]
    public void All_fighters_within_reach_are_targets_and_only_enemies_on_the_ground_are_blocked()
    {
        // The units stand at 0, 1.5 and 3 on a line; the first one reaches the second but not the
        // third.
        Player[] units = [.. Enumerable.Range(0, 3).Select(i => m_field.Unit(m_field.Point(i + 1, i * 1.5f, 0)))];
        var walker = Enemy(0.1f);
        var flyer = Enemy(0.1f, CharacterType.Move.Fly);
        // A range of 350 is 3.5 units of length, enough to get from -3 to the unit at 0 but not to
        // the one at 1.5.
        var archer = Enemy(-3f, attackRange: 350);
        m_field.Steps(2);

        // A fighter is also within its own reach. Units come before enemies, and each kind is in the order of its
        // arrival.
        Assert.Equal([units[0], units[1], walker, flyer], units[0].TargetObjects);
        Assert.Equal([walker], units[0].BlockObjects);
        Assert.Equal([units[0], walker, flyer, archer], archer.TargetObjects);

        walker.EnableActingInvincible();
        m_field.Steps(1);
        // While it is invincible, the walker is nobody's target, has no targets itself and is
        // missing from its group.
        Assert.Equal([units[0], units[1], flyer], units[0].TargetObjects);
        Assert.Empty(walker.TargetObjects);
        Assert.Equal([flyer, archer], m_field.Battle.CollisionManager.GetGroupTarget(eBattleObjectType.Enemy));
    }

    [Fact]
    public void A_search_in_a_box_finds_fighters_whose_radius_touches_it()
    {
        var enemy = Enemy(1f);
        var collisions = m_field.Battle.CollisionManager;
        // The vectors are the centre and the full size. The box ends at 0.75, which is 0.25 from
        // the enemy and within its radius; a width of 1.3 ends at 0.65, too far away.
        Assert.Equal(
            [enemy], collisions.GetInRangeBattleObjectByBounds(eBattleObjectType.Enemy, new(0, 0), new(1.5f, 0.1f)));
        Assert.Empty(collisions.GetInRangeBattleObjectByBounds(eBattleObjectType.Enemy, new(0, 0), new(1.3f, 0.1f)));
        Assert.Empty(collisions.GetInRangeBattleObjectByBounds(eBattleObjectType.Player, new(0, 0), new(9, 9)));
    }

    Enemy Enemy(float x, CharacterType.Move moveType = CharacterType.Move.Ground, int attackRange = -1) =>
        m_field.Enemy([new(new(x, 0)), new(new(9, 9))], attackRange: attackRange, moveType: moveType);
}
