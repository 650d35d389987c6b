namespace kvo.battle;

/// <summary>Ground that hits or heals whoever stands on it, again and again.</summary>
public sealed partial class DamageField
{
    public enum State
    {
        None = 0,
        Invoke = 1,
        Lost = 2,
        Max = 3,
    }

    public State GetState() => throw new NotImplementedException();

    /// <summary>Nobody in it is hit, and its time stands still.</summary>
    public bool IsStop { get; set; }

    /// <summary>Whom it belongs to; <see cref="eBattleObjectType.Character"/> for a field that hits everybody.</summary>
    public void SetTargetCategory(eBattleObjectType group) => throw new NotImplementedException();

    /// <summary>In whose order it hits.</summary>
    public void SetAttackData(AttackData? attackData) => throw new NotImplementedException();
    public void SetExcludeObjects(IReadOnlyList<BattleObject>? objects) => throw new NotImplementedException();

    /// <summary>So many at most in one step; 0 for all.</summary>
    public void SetTargetNum(int count) => throw new NotImplementedException();

    /// <summary>Lays it down. Before that it hits nobody.</summary>
    public void AfterSetup(Vector2 position) => throw new NotImplementedException();
}
