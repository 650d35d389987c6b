namespace kvo.battle;

/// <summary>Walking along a route: waiting at its points, warping from one to the next, and walking back.</summary>
public abstract partial class Character
{
    protected IReadOnlyList<cMapPointData1> m_moveRoute = [];

    /// <summary>The point that he has left: he is between it and the next.</summary>
    protected int m_nowRouteIndex;

    /// <summary>Steps that he has walked since then.</summary>
    protected float m_moveCounter;
    protected int m_moveWaitCounter;
    protected int m_moveSpeed;

    /// <summary>The speed with which the steps since the last point were walked.</summary>
    protected int m_oldMoveSpeed;

    /// <summary>With all that makes him slower or faster; below 0 he walks back.</summary>
    public int MoveSpeed => m_moveSpeed;

    /// <summary>Field units in a step.</summary>
    protected float GetCorrectionMoveSpeed() => throw new NotImplementedException();
    protected float GetCorrectionOldMoveSpeed() => throw new NotImplementedException();

    public bool IsMoveFinish => throw new NotImplementedException();
    public bool HasMoveNext => throw new NotImplementedException();
    public bool IsMoveWaiting => throw new NotImplementedException();
    public bool IsMoveWarping => throw new NotImplementedException();
    public bool IsMoveFly => throw new NotImplementedException();

    /// <summary>He is out of sight between two points.</summary>
    public bool IsOffField => throw new NotImplementedException();

    /// <summary>What the point says that he is at; empty without a route.</summary>
    public string GetNowPointTagName() => throw new NotImplementedException();

    /// <summary>Puts him onto a route and tells his talents.</summary>
    public virtual void SetMoveRoute(IReadOnlyList<cMapPointData1> route, int index, float moveCounter, int waitCounter) => throw new NotImplementedException();

    /// <param name="percent">Of his speed, from now on.</param>
    public void SetMoveSpeedScale(int percent) => throw new NotImplementedException();

    /// <summary>One step along the route.</summary>
    protected void Move() => throw new NotImplementedException();

    /// <summary>True while he waits at a point: the step is used up.</summary>
    protected bool UpdateMoveWaitCounter() => throw new NotImplementedException();

    /// <summary>Brings him to where his counters say, with a speed in field units.</summary>
    protected void MoveForward(float speed) => throw new NotImplementedException();
    protected void MoveBack(float speed) => throw new NotImplementedException();

    /// <summary>A step at another speed; true when he has arrived.</summary>
    public bool CallMove(int speed) => throw new NotImplementedException();
}
