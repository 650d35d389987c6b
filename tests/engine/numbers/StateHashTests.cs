/*
 * Checks that StateHash gives equal values for equal states, different values after the smallest
 * change, and a readable name for the first difference. Walk writes one fixed state, after a
 * Change has had the chance to alter one of its fields. A default hash yields just the value,
 * while one from StateHash.Written can also be compared with FindDifference.
 */
using kvo.engine.numbers;

namespace kvo.engine.tests.numbers;

public sealed class StateHashTests
{
    delegate void Change(ref int oil, ref float x, ref bool isLit);

    static readonly Change None = static (ref int _, ref float _, ref bool _) => { };

    /// <summary>
    /// The hash comes in as a copy, so the caller has to use the one returned.
    /// </summary>
    static StateHash Walk(StateHash hash, Change change)
    {
        int oil = 119;
        float x = 0.3f;
        bool isLit = false;
        change(ref oil, ref x, ref isLit);
        hash.Begin("Lantern_3");
        hash.Add("oil", oil);
        hash.Add("place", new Vector2(x, 0f));
        hash.Add("lit", isLit);
        return hash;
    }

    [Fact]
    public void The_same_state_gives_the_same_hash_and_every_field_changes_it()
    {
        Change[] changes =
        [
            None,
            static (ref int oil, ref float _, ref bool _) => oil++,
            static (ref int _, ref float x, ref bool _) => x = MathF.BitIncrement(x),
            static (ref int _, ref float _, ref bool isLit) => isLit = true,
        ];
        Assert.Equal(Walk(default, None).Value, Walk(StateHash.Written(), None).Value);
        Assert.Equal(changes.Length, changes.Select(static change => Walk(default, change).Value).Distinct().Count());

        // A field of value 0 must still count, or a state with one more zero would look the same.
        StateHash one = default, two = default;
        one.Add("zero", 0);
        two.Add("zero", 0);
        two.Add("another", 0);
        Assert.NotEqual(one.Value, two.Value);
    }

    [Fact]
    public void The_first_difference_between_two_states_is_named()
    {
        var before = Walk(StateHash.Written(), None);
        Assert.Null(Walk(StateHash.Written(), None).FindDifference(before));
        Assert.Equal("Lantern_3: oil 120, was 119",
            Walk(StateHash.Written(), static (ref int oil, ref float _, ref bool _) => oil++).FindDifference(before));

        // The first three fields agree, so the search reaches the added one, which has no
        // counterpart in the earlier state.
        var longer = Walk(StateHash.Written(), None);
        longer.Begin("Lantern_4");
        longer.Add("oil", 5);
        Assert.Equal("Lantern_4: oil 5 is new", longer.FindDifference(before));
    }
}
