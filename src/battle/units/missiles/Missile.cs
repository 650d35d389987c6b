namespace kvo.battle;

/// <summary>A shot on its way.</summary>
public abstract partial class Missile
{
    public enum State
    {
        None = 0,
        Launching = 1,
        LaunchEnd = 2,
        ReturnShotPos = 3,
        Lost = 4,
    }

    public State GetState() => throw new NotImplementedException();
    public Vector2 ShotPos => throw new NotImplementedException();
    public Vector2 TargetPos => throw new NotImplementedException();

    /// <summary>It waits while the clock stands still.</summary>
    public bool IsStop { get; set; }

    /// <summary>In whose order its blast hits.</summary>
    public void SetAttackData(AttackData? attackData) => throw new NotImplementedException();

    /// <summary>Whom its blast spares.</summary>
    public void SetExcludeObjects(IReadOnlyList<BattleObject>? objects) => throw new NotImplementedException();

    /// <summary>So many are hit at most, the target included; 0 for all.</summary>
    public void SetTargetNum(int count) => throw new NotImplementedException();

    /// <summary>Turns its blast by so many degrees more.</summary>
    public void SetBlastAngle(int degrees) => throw new NotImplementedException();
}
