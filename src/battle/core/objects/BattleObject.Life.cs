namespace kvo.battle;

/// <summary>Life, death, and what comes after it.</summary>
public abstract partial class BattleObject
{
    public PointManagementObject LifePoint { get; } = new();
    public int Life => throw new NotImplementedException();
    public int MaxLife => throw new NotImplementedException();
    public int LifePercent => throw new NotImplementedException();
    public bool IsDead => throw new NotImplementedException();

    /// <summary>Steps that are left to him; -1 for no limit.</summary>
    public int LifeTime { get; protected set; } = -1;

    /// <summary>His last point of life can't be taken by blows.</summary>
    public bool IsImmortal { get; set; }
    public virtual bool IsLifeChangeEnable => throw new NotImplementedException();

    /// <summary>What was left of the blow after his life had ended.</summary>
    public int Damage(int damage, BattleObject? attacker) => throw new NotImplementedException();
    public void Heal(int healing, BattleObject? healer) => throw new NotImplementedException();

    /// <summary>Sets it to a share of the maximum, in percent; 0 kills also immortal ones.</summary>
    public void ChangeLife(int rate) => throw new NotImplementedException();

    /// <summary>He leaves the field at the beginning of the next step.</summary>
    public bool IsDeleteStandby { get; protected set; }

    /// <summary>His last motion is over.</summary>
    public bool IsDelete { get; protected set; }

    /// <summary>He returns when his last motion is over.</summary>
    public bool IsComeback { get; protected set; }

    /// <summary>Gone for good.</summary>
    public bool IsLost { get; private set; }

    public void Dead() => throw new NotImplementedException();
    protected virtual void EarlyDead() { }

    /// <param name="option">What the talents made of the death.</param>
    protected virtual void LateDead(TalentOption option) { }

    internal void StartLost() => throw new NotImplementedException();
    protected virtual void ActStartLost() { }

    internal void StartComeback() => throw new NotImplementedException();
    protected virtual void ActComeback() { }

    internal void FinalLost() => throw new NotImplementedException();
    protected virtual void ActFinalLost() { }

    /// <summary>A changed value stays between half and ten times of what it was.</summary>
    public static int ClampStatusParam(int param, int baseParam) => throw new NotImplementedException();
}
