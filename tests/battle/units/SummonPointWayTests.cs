/*
 * Checks the search for ways between circles without a battle. Add registers circles with their
 * outgoing edges, GetConnectPoints lists what can be reached and how far it is, and Way returns
 * the positions along the shortest route. A goal needs an outgoing edge of its own, which is why
 * the last circles in these maps point back.
 */
namespace kvo.battle.tests;

public class SummonPointWayTests
{
    /// <summary>
    /// The battle may be null because the searches tested here never reach it.
    /// </summary>
    readonly SummonPointManager m_points = new(null!);

    [Fact]
    public void The_length_of_a_way_counts_only_circles_on_which_a_unit_can_stand()
    {
        Add(1, 0, 0, 2);
        Add(2, 1, 0, eSummonPointType.Warp, 3, 99);
        Add(3, 2, 0, 4);
        Add(4, 3, 0, 3);
        Add(5, 9, 9, 1);

        var found = m_points.GetConnectPoints(m_points.GetSummonPoint(1)!);
        // The warp circle adds nothing to the depth, so 3 is at 1 and 4 at 2. The unknown edge 99
        // is ignored, and 5 is missing because no edge leads to it.
        Assert.Equal([(1, 0), (2, 0), (3, 1), (4, 2)], found.Select(static way => (way.Point.Id, way.Depth)));
    }

    [Fact]
    public void A_way_has_at_most_twenty_circles()
    {
        for (int id = 0; id <= 21; id++) Add(id, id, 0, id + 1);

        var found = m_points.GetConnectPoints(m_points.GetSummonPoint(0)!);
        Assert.Equal((20, 20), (found[^1].Point.Id, found[^1].Depth));
    }

    [Fact]
    public void The_shortest_way_follows_the_bends_drawn_on_the_map_in_both_directions()
    {
        Add(1, 0, 0, 2, 3);
        Add(2, 5, 5, 4); // the longer way round
        Add(3, 2, 1, 1, 4);
        Add(4, 4, 0, 3);
        // Drawn from 3 to 1, so its bends are reversed for the way from 1 to 4.
        m_points.AddPlayerRoute(7, 3, 1, [new(1.5f, 1), new(0.5f, 0)]);
        m_points.AddPlayerRoute(6, 1, 3, [new(9, 9)]); // of two ways the one with the higher id

        Assert.Equal([new(0, 0), new(0.5f, 0), new(1.5f, 1), new(2, 1), new(4, 0)], Way(1, 4));
        Assert.Equal([new(4, 0), new(2, 1), new(1.5f, 1), new(0.5f, 0), new(0, 0)], Way(4, 1));

        m_points.GetSummonPoint(1)!.SetHideRoute(7, true);
        m_points.GetSummonPoint(1)!.SetHideRoute(6, true);
        Assert.Equal([new(0, 0), new(2, 1), new(4, 0)], Way(1, 4));
    }

    [Fact]
    public void Of_two_equally_long_ways_the_first_one_on_the_map_is_taken()
    {
        // Both ways are 2 * √2 long. Circle 3 is named first among the edges, but 2 was added to
        // the map first and wins.
        Add(1, 0, 0, 3, 2);
        Add(2, 1, 1, 4);
        Add(3, 1, -1, 4);
        Add(4, 2, 0, 1);

        Assert.Equal([new(0, 0), new(1, 1), new(2, 0)], Way(1, 4));
    }

    [Fact]
    public void Ways_follow_the_direction_of_their_edges_and_never_end_at_a_dead_end()
    {
        Add(1, 0, 0, 2, 3);
        Add(2, 1, 0, 3);
        Add(3, 2, 0);

        Assert.Null(Way(2, 1));
        // There is a direct edge from 1 to 3, but 3 has no outgoing edge.
        Assert.Null(Way(1, 3));
    }

    void Add(int id, float x, float y, params int[] edges) => Add(id, x, y, eSummonPointType.Near, edges);

    void Add(int id, float x, float y, eSummonPointType type, params int[] edges)
    {
        var point = new SummonPoint(null!, id, type, new(new(x, y)));
        // Edges are stored as ids, so they may name circles that are added later.
        foreach (int edge in edges) point.AddEdgePoint(edge);
        m_points.AddPoint(point);
    }

    /// <summary>
    /// Gives null when there is no way; both circles must exist.
    /// </summary>
    IEnumerable<Vector2>? Way(int start, int goal) =>
        m_points.GetShortestRoute(m_points.GetSummonPoint(start)!, m_points.GetSummonPoint(goal)!)?.Select(
            static point => point.Pos);
}
