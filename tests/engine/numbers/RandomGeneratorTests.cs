/*
 * Checks that RandomGenerator repeats its numbers from a seed or a restored state, and that they
 * are evenly spread and within their limits. The seeds are fixed, so a test gives the same result
 * in every run.
 */
using kvo.engine.numbers;

namespace kvo.engine.tests.numbers;

public class RandomGeneratorTests
{
    [Fact]
    public void A_seed_always_gives_the_same_random_numbers()
    {
        var random = new RandomGenerator(-1234567);
        Assert.Equal("650 712 438 64 793 438 60 149",
            string.Join(" ", Enumerable.Range(0, 8).Select(_ => random.Range(0, 1000))));
        Assert.Equal("0.8689246 1.5074502", $"{random.Range(-1f, 1f):R} {random.Range(0f, 20f):R}");
    }

    [Fact]
    public void A_restored_state_repeats_the_following_random_numbers()
    {
        var random = new RandomGenerator(7);
        var state = random.State;
        random.Range(0, 3);
        // A range with a single possible value uses up a draw too, as does a fraction. Three calls
        // of any kind therefore match the three in the loop below.
        random.Range(5, 5);
        random.Range(0f, 1f);
        int next = random.Range(int.MinValue, int.MaxValue);

        random.State = state;
        for (int i = 0; i < 3; i++) random.Range(0, 100);
        Assert.Equal(next, random.Range(int.MinValue, int.MaxValue));
    }

    [Fact]
    public void Random_whole_numbers_exclude_the_upper_limit_and_are_equally_frequent()
    {
        var random = new RandomGenerator(1);
        int[] counts = new int[6];
        for (int i = 0; i < 60000; i++) counts[random.Range(-2, 4) + 2]++;
        // 60000 draws over six values give about 10000 each, with 3 percent allowed either way.
        Assert.All(counts, count => Assert.InRange(count, 9700, 10300));
    }

    /// <summary>
    /// From -3e38 to 3e38 the width is 6e38, more than a float can hold, so max - min would be
    /// infinite.
    /// </summary>
    [Theory, InlineData(0.1f, 0.3f), InlineData(-3e38f, 3e38f), InlineData(5f, 5f)]
    public void Random_fractions_stay_within_their_limits(float min, float max)
    {
        var random = new RandomGenerator(2);
        for (int i = 0; i < 100000; i++) Assert.InRange(random.Range(min, max), min, max);
    }
}
