namespace kvo.battle;

/// <summary>Going from one circle to another, each kind of unit in its own way.</summary>
public sealed partial class Player
{
    /// <summary>For each circle on the way.</summary>
    public int MoveCost => throw new NotImplementedException();

    /// <summary>He can't be sent to another circle.</summary>
    public bool IsMoveBan => throw new NotImplementedException();

    /// <summary>He walks, although he could fly.</summary>
    public bool IsMoveFlyBan { get; set; }

    public bool IsFlight => throw new NotImplementedException();
    public bool IsMovingOrMoveStandby => throw new NotImplementedException();
    public bool IsMovePossible => throw new NotImplementedException();
}
