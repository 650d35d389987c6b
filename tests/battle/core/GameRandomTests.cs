namespace kvo.battle.tests;

public class GameRandomTests
{
    [Fact]
    public void A_seed_repeats_its_draws_and_other_battles_do_not_disturb_them()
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
