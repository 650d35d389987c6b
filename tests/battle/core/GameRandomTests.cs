/*
 * Checks that two generators with the same seed, even a negative one, stay equal while a third one
 * draws, and that Range excludes its upper bound.
 */
namespace kvo.battle.tests;

public class GameRandomTests
{
    [Fact]
    public void The_same_seed_gives_the_same_numbers_whatever_other_battles_draw()
    {
        GameRandom battle = new(-7), replay = new(-7), neighbour = new(3);
        for (int i = 0; i < 100; i++)
        {
            int drawn = battle.Range(0, 100);
            neighbour.Range(0, 100);
            Assert.InRange(drawn, 0, 99);
            Assert.Equal(drawn, replay.Range(0, 100));
        }
    }
}
