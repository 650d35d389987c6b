/*
 * Checks Places, which hands out rectangles of an area and takes them back. One test mixes random
 * takes and returns and compares them with its own list of taken places; the other returns chosen
 * neighbours and expects them to join.
 */
using kvo.window.drawing;
using Microsoft.Xna.Framework;

namespace kvo.window.tests.drawing;

public sealed class PlacesTests
{
    const int Side = 512;

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Places_never_overlap_and_all_room_comes_back(int seed)
    {
        var area = new Places(Side, Side);
        // A fixed seed makes a failing sequence repeatable.
        var random = new Random(seed);
        List<Rectangle> taken = [];
        int refused = 0;
        for (int i = 0; i < 5000; i++)
            if (taken.Count > 0 && random.Next(2) == 0)
            {
                int index = random.Next(taken.Count);
                area.Return(taken[index]);
                taken.RemoveAt(index);
            }
            else if (area.TryTake(random.Next(1, 200), random.Next(1, 200), out var place))
            {
                Assert.True(new Rectangle(0, 0, Side, Side).Contains(place), $"{place} is outside");
                Assert.DoesNotContain(taken, other => other.Intersects(place));
                taken.Add(place);
            }
            else refused++;
        // Without a refusal the run would never have tried a crowded area.
        Assert.True(refused > 0, "The area was never full.");

        foreach (var place in taken) area.Return(place);
        Assert.True(area.IsEmpty);
        // Being empty isn't enough: the returned pieces must also have joined into one place of
        // the full size.
        Assert.True(area.TryTake(Side, Side, out _));
    }

    [Fact]
    public void Free_neighbours_make_room_for_a_larger_place()
    {
        var area = new Places(Side, Side);
        var places = new Rectangle[16];
        // Sixteen squares of 128 fill 512 x 512 exactly, so not even one pixel is left.
        for (int i = 0; i < places.Length; i++) Assert.True(area.TryTake(128, 128, out places[i]));
        Assert.False(area.TryTake(1, 1, out _));

        // Two whole rows, but not from one end to the other.
        foreach (int i in (int[])[5, 6, 9, 10, 4, 7, 11, 8]) area.Return(places[i]);
        Assert.True(area.TryTake(Side, 256, out var large));
        // The two rows begin at 128 and are 2 x 128 = 256 high.
        Assert.Equal(new Rectangle(0, 128, Side, 256), large);
    }
}
