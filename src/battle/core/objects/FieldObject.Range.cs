namespace kvo.battle;

/// <summary>What it reaches, and how far away it can be reached.</summary>
public abstract partial class FieldObject
{
    readonly List<BattleObject> m_enterInRangeTarget = [];
    Action<BattleObject>? m_actionEnter;

    /// <summary>What it reaches.</summary>
    public RangeData RangeData { get; } = RangeData.Create(battle, eRangeShape.Circle);

    public eRangeShape RangeShape => RangeData.Shape;

    /// <summary>In pixels.</summary>
    public int AttackRange => RangeData.Range;

    /// <summary>In pixels: others reach it when they come so near.</summary>
    public int ReceiveRange { get; protected set; } =
        battle.Setup.Tables.GetDefineData(ExtraDefine.Int.Game_PlayerProp_ReceiveRange);

    /// <summary>It takes part in collisions and can be aimed at.</summary>
    public bool IsActiveCollider { get; private set; } = true;

    /// <summary>
    /// Everybody within reach, friends and itself included. In each step the same list is filled anew: whoever keeps it
    /// always sees who is there now.
    /// </summary>
    public List<BattleObject> TargetObjects { get; } = new(16);

    /// <summary>The enemies on the ground that are near enough to be blocked, in the same way.</summary>
    public List<BattleObject> BlockObjects { get; } = new(8);

    public void SetActiveCollider(bool isActive)
    {
        IsActiveCollider = isActive;
        if (isActive) return;

        TargetObjects.Clear();
        ClearColliderAction();
    }

    /// <summary>The collider was switched off.</summary>
    protected virtual void ClearColliderAction() { }

    public bool InRange(Vector2 position, int receiveRange) => RangeData.InRange(position, receiveRange);
    public bool InRange(FieldObject other) => InRange(other.GetPosition(), other.ReceiveRange);

    /// <param name="angle">In degrees.</param>
    public void SetRangeAngle(int angle) => RangeData.SetAngle(angle);

    /// <summary>Called once for everybody who comes within reach; null ends it.</summary>
    public void SetActionEnter(Action<BattleObject>? actionEnter)
    {
        m_actionEnter = actionEnter;
        m_enterInRangeTarget.Clear();
    }

    /// <summary>Tells who has come within reach since the last call.</summary>
    public void EnterAction()
    {
        if (m_actionEnter is null) return;

        // A call may end the calls, or take somebody out of reach.
        for (int i = 0; i < TargetObjects.Count; i++)
            if (!m_enterInRangeTarget.Contains(TargetObjects[i])) m_actionEnter?.Invoke(TargetObjects[i]);
        m_enterInRangeTarget.Clear();
        m_enterInRangeTarget.AddRange(TargetObjects);
    }
}
