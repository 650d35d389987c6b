namespace kvo.battle;

/// <summary>
/// A flat area around a point. Every question of who reaches whom ends here, so its arithmetic stays as it is written:
/// a rearranged sum would end recorded battles differently.
/// </summary>
public sealed class RangeData(GameSystem battle)
{
    const float PixelsPerUnit = FieldObject.PixelsPerUnit;

    // The way back by the angle, for the tests of areas that are turned.
    float m_sin;
    float m_cos = 1f;

    public eRangeShape Shape { get; private set; }

    /// <summary>Whatever is no box is a circle.</summary>
    public bool IsCircle =>
        Shape is not (eRangeShape.Square or eRangeShape.Rect or eRangeShape.Laser or eRangeShape.Cross);

    /// <summary>In pixels, from the centre along the area's own x axis. Below 0 it reaches nobody.</summary>
    public int Range { get; private set; }

    /// <summary>The same along its own y axis; for a cross half the width of its bars.</summary>
    public int Breadth { get; private set; }

    /// <summary>In degrees about the centre.</summary>
    public int Angle { get; private set; }

    public Vector2 CenterPosition { get; private set; }

    public static RangeData Create(GameSystem battle, eRangeShape shape)
    {
        var range = new RangeData(battle);
        range.SetShape(shape);
        return range;
    }

    /// <summary>
    /// For a blast or a field. Circles have neither breadth nor angle, squares and crosses no breadth.
    /// </summary>
    public static RangeData CreateShapeRange(
        GameSystem battle, eRangeShape shape, int blastRange, int blastBreadth, int blastRotate)
    {
        var range = new RangeData(battle);
        range.SetShapeRange(shape, blastRange, blastBreadth, blastRotate);
        return range;
    }

    /// <summary>The same for one that serves several blasts.</summary>
    public void SetShapeRange(eRangeShape shape, int blastRange, int blastBreadth, int blastRotate)
    {
        SetShape(shape);
        if (shape is not (>= eRangeShape.Circle and <= eRangeShape.Laser)) return;

        if (shape is eRangeShape.Rect or eRangeShape.Laser) SetRange(blastRange, blastBreadth);
        else SetRange(blastRange);
        SetAngle(shape == eRangeShape.Circle ? 0 : blastRotate);
    }

    // Hot: every unit hands over its shape and range in every step.
    public void SetShape(eRangeShape shape)
    {
        if (shape == Shape) return;

        Shape = shape;
        Breadth = shape switch
        {
            eRangeShape.Square => Range,
            eRangeShape.Rect or eRangeShape.Laser => Breadth,
            eRangeShape.Cross => battle.Setup.Tables.GetDefineData(ExtraDefine.Int.Game_PlayerProp_CrossCenterRange),
            _ => 0,
        };
    }

    /// <summary>The breadth stays, but a square remains one.</summary>
    public void SetRange(int range)
    {
        if (range != Range) SetRange(range, Shape == eRangeShape.Square ? range : Breadth);
    }

    /// <summary>A cross is always longer than its bars are wide.</summary>
    public void SetRange(int range, int breadth)
    {
        Breadth = breadth;
        Range = Shape == eRangeShape.Cross && range < breadth ? breadth + 1 : range;
    }

    public void SetAngle(int angle)
    {
        if (angle == Angle) return;

        Angle = angle % 360;
        float radians = Angle * (MathF.PI / 180f);
        m_sin = StableMath.Sin(radians);
        m_cos = StableMath.Cos(radians);
    }

    public void SetCenterPosition(Vector2 position) => CenterPosition = position;

    /// <summary>In pixels, as large as everybody is on this map.</summary>
    public int GetRangeLargeSizeRateInfluence() => Scale(Range);

    /// <inheritdoc cref="GetRangeLargeSizeRateInfluence"/>
    public int GetBreadthLargeSizeRateInfluence() => Scale(Breadth);

    // Hot: everybody against everybody, in every step.
    /// <summary>Whether it touches whoever stands there.</summary>
    /// <param name="receiveRange">His own radius in pixels.</param>
    public bool InRange(Vector2 position, int receiveRange)
    {
        if (Range < 0) return false;

        int receive = Scale(receiveRange);
        return Shape switch
        {
            eRangeShape.Square or eRangeShape.Rect or eRangeShape.Laser =>
                IsInRectangle(position, Scale(Range), Scale(Breadth), receive),
            eRangeShape.Cross => IsInCross(position, Scale(Range), Scale(Breadth), receive),
            _ => IsInCircle(position, Scale(Range), receive),
        };
    }

    /// <summary>Each length is cut to whole pixels by itself, before any sum.</summary>
    int Scale(int pixels) => battle.ScaleBySize(pixels);

    bool IsInCircle(Vector2 position, int range, int receive)
    {
        float reach = (receive + range) / PixelsPerUnit;
        float x = CenterPosition.X - position.X;
        float y = CenterPosition.Y - position.Y;
        return x * x + y * y <= reach * reach;
    }

    /// <summary>A tall bar and a wide one.</summary>
    bool IsInCross(Vector2 position, int range, int breadth, int receive) =>
        IsInRectangle(position, breadth, range, receive) || IsInRectangle(position, range, breadth, receive);

    bool IsInRectangle(Vector2 position, int halfWidth, int halfHeight, int receive)
    {
        if (Angle != 0) position = TurnBack(position);

        float width = halfWidth / PixelsPerUnit;
        float height = halfHeight / PixelsPerUnit;
        float radius = receive / PixelsPerUnit;
        return CenterPosition.Y - height <= position.Y + radius
            && CenterPosition.Y + height >= position.Y - radius
            && CenterPosition.X + width >= position.X - radius
            && CenterPosition.X - width <= position.X + radius;
    }

    Vector2 TurnBack(Vector2 position)
    {
        float x = position.X - CenterPosition.X;
        float y = position.Y - CenterPosition.Y;
        return new(CenterPosition.X + (x * m_cos + y * m_sin), CenterPosition.Y + (y * m_cos - x * m_sin));
    }
}
