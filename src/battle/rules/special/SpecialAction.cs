namespace kvo.battle;

/// <summary>
/// A blow that a character announces: for a while he shows where it will fall, then it falls. Each character has one of
/// these and drives it in two of his states.
/// </summary>
public sealed partial class SpecialAction
{
    /// <summary>One that he shall do as soon as he can.</summary>
    /// <param name="param">What the action is told: for slaves their entry group.</param>
    public sealed record AllocateData(int SpecialActionId, IReadOnlyList<int>? Param);

    /// <summary>There is one that he does or is about to do.</summary>
    public bool IsExistData => throw new NotImplementedException();

    /// <summary>0 without one.</summary>
    public int ActionId => throw new NotImplementedException();

    /// <summary>It has been announced for long enough.</summary>
    public bool IsActionReady => throw new NotImplementedException();

    /// <summary>What was fired acts no longer.</summary>
    public bool IsActionAttackEnd => throw new NotImplementedException();

    /// <summary>It fires for a while: its motion repeats itself until then.</summary>
    public bool IsSetAttackTime => throw new NotImplementedException();

    /// <summary>Empty without one, like the next.</summary>
    public string WaitAnimName => throw new NotImplementedException();
    public string MainAnimName => throw new NotImplementedException();

    /// <summary>Where the blow will fall, for whoever draws it.</summary>
    public IReadOnlyList<RangeData> OmenRanges => throw new NotImplementedException();

    /// <summary>The one it is aimed at, as long as he can be aimed at.</summary>
    public BattleObject? Target => throw new NotImplementedException();

    public bool IsCanAction(Character character, int actionId) => throw new NotImplementedException();

    /// <summary>Begins to announce it; what was there before is forgotten.</summary>
    public void Allocate(Character character, AllocateData? allocateData) => throw new NotImplementedException();
    public void Deallocate() => throw new NotImplementedException();

    /// <summary>A step in which it is announced.</summary>
    public void ActionWait() => throw new NotImplementedException();

    /// <summary>A step in which he does it.</summary>
    public void Action() => throw new NotImplementedException();
}
