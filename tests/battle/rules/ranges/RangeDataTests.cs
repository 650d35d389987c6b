/*
 * Checks which positions a range reaches, without any fighters: each test creates a RangeData,
 * gives it a size, centre or angle and asks InRange or reads the value back. Positions are in map
 * units and lengths in pixels, 100 to a unit.
 */
namespace kvo.battle.tests;

public class RangeDataTests
{
    readonly GameSystem m_battle = new(new(new BattleTables(), new cQuestData(), null!, [], Seed: 1), new NullStage());

    /// <summary>
    /// Range and radius are added: 100 + 20 pixels reach 1.2 units. The point (0.9, 0.9) is 1.27
    /// away and so outside, though neither coordinate is. A negative range reaches nobody, however
    /// large the fighter.
    /// </summary>
    [Theory]
    [InlineData(100, 20, 1.2f, 0f, true)] // Exactly on the edge.
    [InlineData(100, 20, 1.21f, 0f, false)]
    [InlineData(100, 20, 0.9f, 0.9f, false)]
    [InlineData(0, 0, 0f, 0f, true)]
    [InlineData(0, 0, 0.01f, 0f, false)]
    [InlineData(-1, 500, 0f, 0f, false)]
    public void A_round_range_reaches_fighters_whose_radius_it_touches(
        int range, int receiveRange, float x, float y, bool isIn)
    {
        var circle = RangeData.Create(m_battle, eRangeShape.Circle);
        circle.SetCenterPosition(new(3f, -2f));
        circle.SetRange(range);
        Assert.Equal(isIn, circle.InRange(new(3f + x, -2f + y), receiveRange));
    }

    /// <summary>
    /// The range of 200 counts from the centre in both directions, so 1.9 is inside and 2.1
    /// outside. (1, 1) lies between the arms of an upright cross, but on an arm once it is turned
    /// by 45 degrees.
    /// </summary>
    [Theory]
    [InlineData(eRangeShape.Rect, 0, 1.9f, 0f, true)]
    [InlineData(eRangeShape.Rect, 0, 0f, 1.9f, false)]
    [InlineData(eRangeShape.Rect, 90, 1.9f, 0f, false)]
    [InlineData(eRangeShape.Rect, 90, 0f, 1.9f, true)]
    [InlineData(eRangeShape.Laser, 45, 1.2f, 1.2f, true)] // Along the beam, which rises to the right.
    [InlineData(eRangeShape.Laser, 45, 1.2f, -1.2f, false)]
    [InlineData(eRangeShape.Square, 0, 1.9f, -1.9f, true)] // As high as it is wide.
    [InlineData(eRangeShape.Square, 0, 2.1f, 0f, false)]
    [InlineData(eRangeShape.Cross, 0, 0f, -1.9f, true)]
    [InlineData(eRangeShape.Cross, 0, 1.9f, 0f, true)]
    [InlineData(eRangeShape.Cross, 0, 1f, 1f, false)]
    [InlineData(eRangeShape.Cross, 45, 1f, 1f, true)]
    [InlineData(eRangeShape.Circle, 45, 0f, 1.9f, true)]
    public void Blasts_have_the_shape_and_the_angle_from_the_table(
        eRangeShape shape, int angle, float x, float y, bool isIn)
    {
        var blast = RangeData.CreateShapeRange(m_battle, shape, blastRange: 200, blastBreadth: 30, blastRotate: angle);
        blast.SetCenterPosition(Vector2.One);
        Assert.Equal(isIn, blast.InRange(new(1f + x, 1f + y), 0));
    }

    [Fact]
    public void Ranges_scale_with_the_map_and_each_length_is_rounded_down_by_itself()
    {
        m_battle.SetSizeRate(0.5f);
        var circle = RangeData.Create(m_battle, eRangeShape.Circle);
        circle.SetRange(101);
        // 50 and 50 pixels, not 101.
        Assert.True(circle.InRange(new(1f, 0f), 101));
        // 100.5 pixels away. Half of 101 + 101 would still reach this point if only the sum were
        // rounded.
        Assert.False(circle.InRange(new(1.005f, 0f), 101));
    }

    [Fact]
    public void The_arms_of_a_cross_are_always_longer_than_wide()
    {
        var cross = RangeData.Create(m_battle, eRangeShape.Cross);
        cross.SetRange(5, 10);
        // A length of 5 is raised to one more than the breadth of 10.
        Assert.Equal(11, cross.Range);
    }

    [Fact]
    public void Angles_keep_their_sign()
    {
        var beam = RangeData.Create(m_battle, eRangeShape.Laser);
        // Whole turns are taken off, but -30 doesn't become 330.
        beam.SetAngle(370);
        Assert.Equal(10, beam.Angle);
        beam.SetAngle(-30);
        Assert.Equal(-30, beam.Angle);
    }
}
