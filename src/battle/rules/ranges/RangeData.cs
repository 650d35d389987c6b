namespace kvo.battle;

/// <summary>
/// A flat area around a point. All rules about reach use it, so its calculations have to stay exactly as they are
/// written: recorded battles would end differently after a rearrangement.
/// </summary>
public sealed class RangeData(GameSystem battle)
{
    const float PixelsPerUnit = FieldObject.PixelsPerUnit;

    // Sine and cosine of the negative angle, for rotated areas.
    float m_sin;
    float m_cos = 1f;

    public eRangeShape Shape { get; private set; }

    /// <summary>In pixels, from the centre along the area's x axis. A negative range reaches nobody.</summary>
    public int Range { get; private set; }

    /// <summary>In pixels, along the area's y axis. For a cross it is half the width of its bars.</summary>
    public int Breadth { get; private set; }

    /// <summary>In degrees around the centre.</summary>
    public int Angle { get; private set; }

    public Vector2 CenterPosition { get; private set; }

    public static RangeData Create(GameSystem battle, eRangeShape shape)
    {
        var range = new RangeData(battle);
        range.SetShape(shape);
        return range;
    }

    /// <summary>
    /// Creates the area of a blast or a field. Circles use neither breadth nor angle, squares and crosses no breadth.
    /// </summary>
    public static RangeData CreateShapeRange(
        GameSystem battle, eRangeShape shape, int blastRange, int blastBreadth, int blastRotate)
    {
        var range = new RangeData(battle);
        range.SetShapeRange(shape, blastRange, blastBreadth, blastRotate);
        return range;
    }

    /// <summary>Changes the area for another blast, so that the object can be used again.</summary>
    public void SetShapeRange(eRangeShape shape, int blastRange, int blastBreadth, int blastRotate)
    {
        SetShape(shape);
        if (shape is not (>= eRangeShape.Circle and <= eRangeShape.Laser)) return;

        if (shape is eRangeShape.Rect or eRangeShape.Laser) SetRange(blastRange, blastBreadth);
        else SetRange(blastRange);
        SetAngle(shape == eRangeShape.Circle ? 0 : blastRotate);
    }

    // Hot: every unit sets its shape and range in every step.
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

    /// <summary>Changes the range and keeps the breadth, except for squares, whose sides stay equal.</summary>
    public void SetRange(int range)
    {
        if (range != Range) SetRange(range, Shape == eRangeShape.Square ? range : Breadth);
    }

    /// <summary>The bars of a cross are always longer than they are wide.</summary>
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

    /// <summary>The range in pixels, scaled to this map.</summary>
    public int GetRangeLargeSizeRateInfluence() => Scale(Range);

    /// <inheritdoc cref="GetRangeLargeSizeRateInfluence"/>
    public int GetBreadthLargeSizeRateInfluence() => Scale(Breadth);

    // Hot: everybody against everybody, in every step.
    /// <summary>Whether the area touches somebody at that place.</summary>
    /// <param name="receiveRange">The radius of that fighter in pixels.</param>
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

    /// <summary>Each length is rounded down to whole pixels before it is added to others.</summary>
    int Scale(int pixels) => battle.ScaleBySize(pixels);

    bool IsInCircle(Vector2 position, int range, int receive)
    {
        float reach = (receive + range) / PixelsPerUnit;
        float x = CenterPosition.X - position.X;
        float y = CenterPosition.Y - position.Y;
        return x * x + y * y <= reach * reach;
    }

    /// <summary>A cross consists of a tall bar and a wide one.</summary>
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
