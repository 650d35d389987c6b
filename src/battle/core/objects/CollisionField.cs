using System.Runtime.Intrinsics;

namespace kvo.battle;

/// <summary>
/// The places and radii of everybody on the field, stored in a way that allows eight of them to be checked at once. It
/// keeps nothing between two steps.
/// </summary>
sealed class CollisionField(GameSystem battle)
{
    static readonly int Width = Vector256<float>.Count;

    BattleObject?[] m_objects = new BattleObject?[64];

    /// <summary>Unused entries have no valid place, so nothing reaches them.</summary>
    float[] m_x = Nowhere(64);
    float[] m_y = Nowhere(64);

    /// <summary>In whole pixels, scaled to the map.</summary>
    float[] m_receive = Nowhere(64);

    public int Count { get; private set; }
    public BattleObject this[int index] => m_objects[index]!;

    public void Clear()
    {
        Array.Clear(m_objects, 0, Count);
        Array.Fill(m_x, float.NaN, 0, Count);
        Count = 0;
    }

    public void Add(BattleObject fighter)
    {
        if (Count == m_objects.Length) Grow();

        var place = fighter.GetPosition();
        m_objects[Count] = fighter;
        m_x[Count] = place.X;
        m_y[Count] = place.Y;
        m_receive[Count] = battle.ScaleBySize(fighter.ReceiveRange);
        Count++;
    }

    // Hot: everybody against everybody, in every step.
    /// <summary>Fills a list with everybody in a range, in order.</summary>
    /// <param name="begin">The index of the first one to check.</param>
    /// <param name="end">The index after the last one to check.</param>
    public void Fill(List<BattleObject> found, RangeData range, int begin, int end)
    {
        found.Clear();
        if (range.Range < 0) return;

        if (range.IsCircle) FillCircle(found, range, begin, end);
        else
            for (int i = begin; i < end; i++)
                if (range.InRange(m_objects[i]!.GetPosition(), m_objects[i]!.ReceiveRange)) found.Add(m_objects[i]!);
    }

    /// <summary>
    /// Calculates in the same order as <see cref="RangeData.InRange"/>, so that both give exactly the same result.
    /// </summary>
    void FillCircle(List<BattleObject> found, RangeData range, int begin, int end)
    {
        var own = Vector256.Create((float)range.GetRangeLargeSizeRateInfluence());
        var centerX = Vector256.Create(range.CenterPosition.X);
        var centerY = Vector256.Create(range.CenterPosition.Y);
        for (int i = begin - begin % Width; i < end; i += Width)
        {
            var reach = (Vector256.Create(m_receive, i) + own) / FieldObject.PixelsPerUnit;
            var x = centerX - Vector256.Create(m_x, i);
            var y = centerY - Vector256.Create(m_y, i);
            uint inside = Vector256.LessThanOrEqual(x * x + y * y, reach * reach).ExtractMostSignificantBits();
            for (; inside != 0; inside &= inside - 1)
            {
                int index = i + BitOperations.TrailingZeroCount(inside);
                if (index >= begin && index < end) found.Add(m_objects[index]!);
            }
        }
    }

    void Grow()
    {
        int more = m_objects.Length;
        Array.Resize(ref m_objects, more * 2);
        m_x = [.. m_x, .. Nowhere(more)];
        m_y = [.. m_y, .. Nowhere(more)];
        m_receive = [.. m_receive, .. Nowhere(more)];
    }

    static float[] Nowhere(int count)
    {
        float[] numbers = new float[count];
        Array.Fill(numbers, float.NaN);
        return numbers;
    }
}
