namespace kvo.battle;

/// <summary>A number with a maximum, such as life. Bars only show it.</summary>
public sealed class PointManagementObject
{
    public int MaxPoint { get; private set; }

    /// <summary>Never below 0; above the maximum after more healing than was needed.</summary>
    public int Point { get; private set; }

    public bool IsZero => Point == 0;
    public bool IsMax => Point >= MaxPoint;

    /// <param name="isForce">It may go above the maximum.</param>
    public void SetPoint(int point, bool isForce = false) =>
        Point = Math.Max(0, isForce ? point : Math.Min(point, MaxPoint));

    /// <param name="limit">How far it may go above the maximum. Points that are there already stay.</param>
    public void Plus(int points, int limit = 0) =>
        SetPoint(Math.Max(Point, Math.Min(Point + points, MaxPoint + limit)), isForce: true);

    public void Minus(int points) => SetPoint(Point - points, isForce: true);

    /// <param name="percent">Of the maximum.</param>
    public void SetPercent(int percent) => SetPoint((int)((long)percent * MaxPoint / 100));

    public void MaxReset() => SetPoint(MaxPoint);

    /// <summary>At most 100.</summary>
    public int GetPercent() => Math.Min(GetRealPercent(), 100);

    public int GetRealPercent() => MaxPoint == 0 ? 0 : (int)(Point * 100L / MaxPoint);

    /// <summary>A higher maximum keeps the share that is full, a lower one takes nothing away.</summary>
    public void SetMaxPoint(int maxPoint)
    {
        if (maxPoint == MaxPoint) return;

        int percent = GetRealPercent();
        MaxPoint = maxPoint;
        SetPoint(Math.Max(Point, Math.Min((int)((long)maxPoint * percent / 100), maxPoint)), isForce: true);
    }
}
