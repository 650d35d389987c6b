namespace kvo.battle;

/// <summary>What it reaches, and how far away it can be reached.</summary>
public abstract partial class FieldObject
{
    /// <summary>What it reaches.</summary>
    public RangeData RangeData => throw new NotImplementedException();

    /// <summary>In pixels.</summary>
    public int AttackRange => throw new NotImplementedException();
    public eRangeShape RangeShape => throw new NotImplementedException();

    /// <summary>In pixels: others reach it when they come so near.</summary>
    public int ReceiveRange { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>It takes part in collisions and can be aimed at.</summary>
    public bool IsActiveCollider => throw new NotImplementedException();

    public void SetActiveCollider(bool isActive) => throw new NotImplementedException();

    /// <summary>The collider was switched off.</summary>
    protected virtual void ClearColliderAction() => throw new NotImplementedException();

    public bool InRange(Vector2 position, int receiveRange) => throw new NotImplementedException();
    public bool InRange(FieldObject other) => throw new NotImplementedException();

    /// <param name="angle">In degrees.</param>
    public void SetRangeAngle(int angle) => throw new NotImplementedException();

    /// <summary>Everybody within reach, friends and itself included. It is filled anew in each step and stays the same list.</summary>
    public List<BattleObject> TargetObjects => throw new NotImplementedException();

    /// <summary>The enemies on the ground that are near enough to be blocked, in the same way.</summary>
    public List<BattleObject> BlockObjects => throw new NotImplementedException();

    /// <summary>Called once for everybody who comes within reach; null ends it.</summary>
    public void SetActionEnter(Action<BattleObject>? actionEnter) => throw new NotImplementedException();

    /// <summary>Tells who has come within reach since the last call.</summary>
    public void EnterAction() => throw new NotImplementedException();
}
