namespace kvo.battle;

/// <summary>A number with a maximum, such as life. Bars only show it.</summary>
public sealed partial class PointManagementObject
{
    public int MaxPoint => throw new NotImplementedException();

    /// <summary>Never below 0; above the maximum after too much healing.</summary>
    public int Point => throw new NotImplementedException();
    public bool IsZero => throw new NotImplementedException();
    public bool IsMax => throw new NotImplementedException();

    /// <param name="isForce">It may go above the maximum.</param>
    public void SetPoint(int point, bool isForce) => throw new NotImplementedException();

    /// <param name="limit">How far it may go above the maximum.</param>
    public void Plus(int points, int limit = 0) => throw new NotImplementedException();
    public void Minus(int points) => throw new NotImplementedException();
    public void SetPercent(int percent) => throw new NotImplementedException();
    public void MaxReset() => throw new NotImplementedException();

    /// <summary>At most 100.</summary>
    public int GetPercent() => throw new NotImplementedException();
    public int GetRealPercent() => throw new NotImplementedException();

    /// <summary>A higher maximum keeps the share, a lower one the number.</summary>
    public void SetMaxPoint(int maxPoint) => throw new NotImplementedException();
}
