/*
 * Checks how strong a barrier is, when another one replaces it and what it absorbs.
 */
namespace kvo.battle.tests.core;

public sealed class BarrierTests
{
    [Fact]
    public void Only_a_stronger_barrier_replaces_another_one_and_absorbed_damage_is_counted()
    {
        var activator = Fighter.Create(Fighter.NewBattle(), life: 1000);
        var barrier = new Barrier();
        // Half of 1000 life is 500, which 300 can't replace but 60 percent, or 600, can.
        barrier.Activate(activator, Barrier.Type.Life, 50);
        barrier.Activate(activator, Barrier.Type.Value, 300);
        Assert.Equal(500, barrier.Life);
        barrier.Activate(activator, Barrier.Type.Life, 60);
        Assert.Equal(600, barrier.Life);

        // Only the 600 points that the barrier had left are counted, not 800.
        barrier.Damage(800, activator);
        Assert.Equal((false, 600), (barrier.IsActived, activator.Data.Statistics.GivenDamage));
    }
}
