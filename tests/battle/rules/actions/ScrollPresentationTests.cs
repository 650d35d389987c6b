/*
 * Checks how a scroll is cut into moves of the camera, and where it leads without a target.
 */
namespace kvo.battle.tests;

public class ScrollPresentationTests
{
    [Theory]
    [InlineData(2, 1, 0.5f, 4, 0.5f, 0.25f)]
    [InlineData(-2, -1, 0.5f, 4, -0.5f, -0.25f)]
    [InlineData(1, 0, 0.4f, 3, 0.4f, 0)]
    [InlineData(3, 7, 0, 1, 3, 7)]
    public void The_camera_moves_in_equal_steps(float x, float y, float speed, int count, float moveX, float moveY)
    {
        // The longer axis sets the count: 2 / 0.5 gives 4 moves, 1 / 0.4 is rounded up to 3, and
        // speed 0 gives one jump.
        Vector2[] moves = [.. new ScrollPresentation(new(x, y), speed).GetMoves(Vector2.Zero, before: default)];
        Assert.Equal(count, moves.Length);
        Assert.All(moves, move => Assert.Equal((moveX, moveY), (move.X, move.Y)));
    }

    /// <summary>
    /// The move is (3, 6) - (4, 4) = (-1, 2).
    /// </summary>
    [Fact]
    public void Without_a_target_the_camera_returns_to_where_the_player_looked() =>
        Assert.Equal([new(-1, 2)], new ScrollPresentation(null, 0).GetMoves(new(4, 4), before: new(3, 6)));
}
