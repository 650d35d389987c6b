namespace kvo.battle;

/// <summary>A gauge that blows fill until its owner goes down.</summary>
public sealed class DownData
{
    /// <param name="addDownPoint">The size of the gauge, in percent of his life.</param>
    /// <param name="removeDownDamage">What ends it, in the same way.</param>
    public DownData(BattleObject owner, int addDownPoint, int removeDownDamage, int downTime, int downDefenseRate, int downMagicResistRate) =>
        throw new NotImplementedException();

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
