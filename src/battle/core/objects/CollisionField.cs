namespace kvo.battle;

/// <summary>
/// Places and radii of everybody on the field, laid side by side for one pass. It holds nothing between two steps.
/// </summary>
sealed class CollisionField(GameSystem battle)
{
    BattleObject?[] m_objects = new BattleObject?[64];
    float[] m_x = new float[64];
    float[] m_y = new float[64];

    /// <summary>In pixels, as large as everybody is on this map.</summary>
    int[] m_receive = new int[64];

    public int Count { get; private set; }
    public BattleObject this[int index] => m_objects[index]!;

    public void Clear()
    {
        Array.Clear(m_objects, 0, Count);
        Count = 0;
    }

    public void Add(BattleObject one)
    {
        if (Count == m_objects.Length) Grow();

        var place = one.GetPosition();
        m_objects[Count] = one;
        m_x[Count] = place.X;
        m_y[Count] = place.Y;
        m_receive[Count] = battle.ScaleBySize(one.ReceiveRange);
        Count++;
    }

    // Hot: everybody against everybody, in every step.
    public void FillTargets(BattleObject checker)
    {
        var targets = checker.TargetObjects;
        targets.Clear();
        var range = checker.RangeData;
        if (range.Range < 0) return;

        if (range.IsCircle) FillCircle(range, targets);
        else
            for (int i = 0; i < Count; i++)
                if (range.InRange(m_objects[i]!.GetPosition(), m_objects[i]!.ReceiveRange)) targets.Add(m_objects[i]!);
    }

    /// <summary>The same sums as <see cref="RangeData.InRange"/>, without asking each for what all share.</summary>
    void FillCircle(RangeData range, List<BattleObject> targets)
    {
        int own = range.GetRangeLargeSizeRateInfluence();
        var center = range.CenterPosition;
        for (int i = 0; i < Count; i++)
        {
            float reach = (m_receive[i] + own) / FieldObject.PixelsPerUnit;
            float x = center.X - m_x[i];
            float y = center.Y - m_y[i];
            if (x * x + y * y <= reach * reach) targets.Add(m_objects[i]!);
        }
    }

    void Grow()
    {
        int size = m_objects.Length * 2;
        Array.Resize(ref m_objects, size);
        Array.Resize(ref m_x, size);
        Array.Resize(ref m_y, size);
        Array.Resize(ref m_receive, size);
    }
}
