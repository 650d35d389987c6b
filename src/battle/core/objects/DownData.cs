namespace kvo.battle;

/// <summary>A gauge that blows fill until its owner goes down.</summary>
public sealed partial class DownData
{
    /// <summary>The gauge.</summary>
    public PointManagementObject DownPoint => throw new NotImplementedException();
    public bool IsDown => throw new NotImplementedException();

    public void AddDownPoint(int points) => throw new NotImplementedException();
    public void AddDownDamage(int points) => throw new NotImplementedException();
    public int GetDownPercent() => throw new NotImplementedException();

    /// <summary>How often the owner went down.</summary>
    public int GetMoveDownCount() => throw new NotImplementedException();
    public void Deallocate() => throw new NotImplementedException();
}
