namespace kvo.battle;

/// <summary>A number with a maximum, such as life.</summary>
public sealed class PointManagementObject
{
    public int MaxPoint { get; private set; }

    /// <summary>Never below 0. Healing can raise it above the maximum.</summary>
    public int Point { get; private set; }

    public bool IsZero => Point == 0;
    public bool IsMax => Point >= MaxPoint;

    /// <param name="isForce">Whether it may exceed the maximum.</param>
    public void SetPoint(int point, bool isForce = false) =>
        Point = Math.Max(0, isForce ? point : Math.Min(point, MaxPoint));

    /// <param name="limit">How far it may exceed the maximum. Points that exceed it already are kept.</param>
    public void Plus(int points, int limit = 0) =>
        SetPoint(Math.Max(Point, Math.Min(Point + points, MaxPoint + limit)), isForce: true);

    public void Minus(int points) => SetPoint(Point - points, isForce: true);

    /// <param name="percent">Of the maximum.</param>
    public void SetPercent(int percent) => SetPoint((int)((long)percent * MaxPoint / 100));

    public void MaxReset() => SetPoint(MaxPoint);

    /// <summary>At most 100.</summary>
    public int GetPercent() => Math.Min(GetRealPercent(), 100);

    public int GetRealPercent() => MaxPoint == 0 ? 0 : (int)(Point * 100L / MaxPoint);

    /// <summary>Changes the maximum. A higher one keeps the percentage, a lower one takes no points away.</summary>
    public void SetMaxPoint(int maxPoint)
    {
        if (maxPoint == MaxPoint) return;

        int percent = GetRealPercent();
        MaxPoint = maxPoint;
        SetPoint(Math.Max(Point, Math.Min((int)((long)maxPoint * percent / 100), maxPoint)), isForce: true);
    }
}
