/*
 * Exercises Shelves, which hands out rectangles from a fixed area and takes them back. One test
 * mixes random takes and returns against its own list of live places, then empties the area; the
 * other returns chosen cells of a full grid and asks for one large piece.
 */
using kvo.window.drawing;
using Microsoft.Xna.Framework;

namespace kvo.window.tests.drawing;

public sealed class ShelvesTests
{
    const int Side = 512;

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Places_never_overlap_and_all_room_comes_back(int seed)
    {
        var shelves = new Shelves(Side, Side);
        var random = new Random(seed);
        List<Rectangle> taken = [];
        int refused = 0;
        // With nothing taken the step must be a take, since there is no place to return; otherwise
        // a coin toss decides.
        for (int i = 0; i < 5000; i++)
            if (taken.Count > 0 && random.Next(2) == 0)
            {
                int index = random.Next(taken.Count);
                shelves.Return(taken[index]);
                taken.RemoveAt(index);
            }
            else if (shelves.TryTake(random.Next(1, 200), random.Next(1, 200), out var place))
            {
                Assert.True(new Rectangle(0, 0, Side, Side).Contains(place), $"{place} is outside");
                Assert.DoesNotContain(taken, other => other.Intersects(place));
                taken.Add(place);
            }
            else refused++;
        // Without a refusal the run would not have covered a full area.
        Assert.True(refused > 0, "The area was never full.");

        foreach (var place in taken) shelves.Return(place);
        Assert.True(shelves.IsEmpty);
        // An empty area must also be whole again: this fits only if the returned pieces have
        // joined.
        Assert.True(shelves.TryTake(Side, Side, out _));
    }

    [Fact]
    public void Free_neighbours_make_room_for_something_larger()
    {
        var shelves = new Shelves(Side, Side);
        var places = new Rectangle[16];
        // Four by four cells of 128 fill the 512 square exactly, so even 1 by 1 is refused
        // afterwards.
        for (int i = 0; i < places.Length; i++) Assert.True(shelves.TryTake(128, 128, out places[i]));
        Assert.False(shelves.TryTake(1, 1, out _));

        // The middle of the second and third row, in an order that joins places on both sides.
        foreach (int i in (int[])[5, 6, 9, 10, 4, 7, 11, 8]) shelves.Return(places[i]);
        Assert.True(shelves.TryTake(Side, 256, out var large));
        Assert.Equal(new Rectangle(0, 128, Side, 256), large);
    }
}
