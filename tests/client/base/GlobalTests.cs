/*
 * Checks three helpers of Global: a callback delayed by seconds, a distance test and the fitting
 * of drawing orders into a range.
 */
using kvo.engine.drawing;

namespace kvo.client.tests;

public sealed class GlobalTests : ClientTest
{
    [Theory, InlineData(0.1f, 3), InlineData(0.5f, 14), InlineData(1f, 29)]
    public void Seconds_are_rounded_down_to_whole_steps(float seconds, int steps)
    {
        // Stays at -1 if the callback never runs. The 40 frames leave room for the longest case,
        // which ends at step 29.
        long end = -1;
        var runner = new SceneObject("runner");
        runner.StartRoutine(Global.WaitForFixedUpdateAction(seconds, () => end = Clock.Step));
        Frames(40);
        Assert.Equal(steps, end);
    }

    /// <summary>
    /// The offsets 3 and 4 give a distance of exactly 5, although the depths are 600 apart.
    /// </summary>
    [Theory]
    [InlineData(3f, 4f, 5f, true)]
    [InlineData(3f, 4f, 4.9f, false)]
    public void A_range_includes_its_edge_and_ignores_the_depth(float x, float y, float range, bool isInside) =>
        Assert.Equal(isInside, Global.CheckInRange(new Vector3(0f, 0f, 700f), new Vector3(x, y, 100f), range));

    /// <summary>
    /// Where min equals max, the orders keep their distances of 5 and go past max.
    /// </summary>
    [Theory]
    [InlineData(1050, 1200, new[] { 1050, 1050, 1200 })]
    [InlineData(100, 100, new[] { 100, 105, 110 })]
    public void The_drawing_orders_of_a_tree_can_be_fitted_into_a_range(int min, int max, int[] orders)
    {
        var tree = new SceneObject("tree");
        var views = ((int[])[0, 5, 10]).Select(order =>
        {
            var view = new SceneObject("part", tree).Add<SpriteView>();
            view.Order = order;
            return view;
        }).ToArray();
        Global.AdjustSortingOrderTargetAndAllChildren(tree, min, max);
        Assert.Equal(orders, views.Select(static view => view.Order));
    }
}
