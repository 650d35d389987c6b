/*
 * Checks the flight of missiles by itself: path, height, landing and end. The battle has empty
 * tables and no fighters, and the missiles carry no hit, so nothing but their own row decides what
 * they do. Shoot starts each one at the origin towards a point, and every call of
 * MissileManager.Action is one step. The tests then read the missile's position and state, or wait
 * until the manager's list is empty.
 */
namespace kvo.battle.tests;

/// <summary>Missiles over an empty field.</summary>
public sealed class MissileTests
{
    readonly GameSystem m_battle = new(
        new(new BattleTables(), new cQuestData(), TestStage.Files(), [], Seed: 1), new NullStage());

    [Fact]
    public void A_missile_flies_at_its_speed_along_the_longer_side_of_its_way()
    {
        var missile = Shoot(new() { speed = 50 }, new(3, 4));
        m_battle.MissileManager.Action();
        // Speed 50 is 0.5 field units a step, measured along the longer side, here y. The other
        // side keeps the ratio: 0.5 * 3 / 4 = 0.375. The real way is therefore longer than 0.5.
        Assert.Equal(new Vector2(0.375f, 0.5f), missile.Position);
    }

    [Fact]
    public void An_arrow_flies_in_an_arc()
    {
        var missile = Shoot(new() { trajectory = eMissileTrajectory.Arrow, speed = 10, highestPoint = 50 }, new(4, 0));
        var lifts = new List<float>();
        // At speed 10 the missile flies 0.1 a step, so the way of 4 takes 40 steps. The lift is
        // read at each quarter: it is highest in the middle, equal on both sides and 0 at the
        // goal.
        for (int step = 1; step <= 40; step++)
        {
            m_battle.MissileManager.Action();
            if (step % 10 == 0) lifts.Add(missile.Lift);
        }
        Assert.Equal("0.5625 0.75 0.5625 0", string.Join(' ', lifts));
    }

    [Theory]
    [InlineData(20, 0, 10, 0, Missile.State.LaunchEnd)]         // within a step of its goal it is there
    [InlineData(20, 0, 10, 1, Missile.State.ReturnShotPos)]
    [InlineData(0, 0, 1, 0, Missile.State.LaunchEnd)]
    [InlineData(0, 3, 4, 0, Missile.State.LaunchEnd)]           // one that doesn't fly waits at its goal
    public void A_missile_lands_and_ends_as_its_row_says(
        int speed, int shotWaitTime, int landsInStep, int finalAction, Missile.State expected)
    {
        var missile = Shoot(new() { speed = speed, shotWaitTime = shotWaitTime, finalAction = finalAction }, new(2, 1));
        // The state is checked before each step, so a landing that comes too early fails as well
        // as one that comes too late. Speed 20 needs 2 / 0.2 = 10 steps; without speed it is the
        // first step, or the fourth after a wait of 3.
        for (int step = 1; step <= landsInStep; step++)
        {
            Assert.Equal(Missile.State.Launching, missile.GetState());
            m_battle.MissileManager.Action();
        }
        Assert.Equal(expected, missile.GetState());

        // Twelve more steps are enough for both endings, the way back to the start included.
        for (int step = 0; step < 12; step++) m_battle.MissileManager.Action();
        Assert.Empty(m_battle.MissileManager.Missiles);
    }

    [Theory, InlineData(20, 150), InlineData(2, 1000)]
    public void A_missile_ends_when_it_has_flown_much_too_long(int speed, int steps)
    {
        // An unknown final action: the missile stays where it has landed.
        var missile = Shoot(new() { speed = speed, finalAction = 7 }, new(10, 0));
        // Runs one step less than the limit. At speed 20 the way takes 50 steps and the missile
        // ends at 150, three times as many. At speed 2 it takes 500, but the end comes at 1000 and
        // not at 1500.
        for (int step = 1; step < steps; step++) m_battle.MissileManager.Action();
        Assert.Equal(Missile.State.Launching, missile.GetState());

        m_battle.MissileManager.Action();
        Assert.Equal(Missile.State.LaunchEnd, missile.GetState());
    }

    [Theory, InlineData(9, 0), InlineData(0, 9), InlineData(-4, 7)]
    public void A_beam_ends_in_every_direction(float x, float y)
    {
        Shoot(new() { speed = 50, blastShape = eRangeShape.Laser, activeTime = 30 }, new(x, y));
        // The 30 steps are the active time, and the 20 leave room for the flight: a way of 9 takes
        // 18 steps at 0.5 each.
        for (int step = 0; step < 30 + 20; step++) m_battle.MissileManager.Action();
        Assert.Empty(m_battle.MissileManager.Missiles);
    }

    Missile Shoot(cMissileData row, Vector2 goal)
    {
        var missile = m_battle.MissileManager.CreateMissile(row, null, Vector2.Zero, goal, eBattleObjectType.Player);
        m_battle.MissileManager.AddMissile(missile);
        return missile;
    }
}
