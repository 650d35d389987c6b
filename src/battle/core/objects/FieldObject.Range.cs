namespace kvo.battle;

/// <summary>The reach of an object, and how near others have to be to reach it.</summary>
public abstract partial class FieldObject
{
    readonly List<BattleObject> m_enterInRangeTarget = [];
    Action<BattleObject>? m_actionEnter;

    /// <summary>The area that it reaches.</summary>
    public RangeData RangeData { get; } = RangeData.Create(battle, eRangeShape.Circle);

    public eRangeShape RangeShape => RangeData.Shape;

    /// <summary>In pixels.</summary>
    public int AttackRange => RangeData.Range;

    /// <summary>In pixels: how near others have to be to reach it.</summary>
    public int ReceiveRange { get; protected set; } =
        battle.Setup.Tables.GetDefineData(ExtraDefine.Int.Game_PlayerProp_ReceiveRange);

    /// <summary>Whether it takes part in collisions and can be attacked.</summary>
    public bool IsActiveCollider { get; private set; } = true;

    /// <summary>
    /// Everybody within reach, including friends and the object itself. The same list is filled again in each step, so
    /// anybody who keeps it always sees the present state.
    /// </summary>
    public List<BattleObject> TargetObjects { get; } = new(16);

    /// <summary>
    /// The enemies on the ground that are near enough to be blocked. This list is filled in the same way.
    /// </summary>
    public List<BattleObject> BlockObjects { get; } = new(8);

    public void SetActiveCollider(bool isActive)
    {
        IsActiveCollider = isActive;
        if (isActive) return;

        TargetObjects.Clear();
        ClearColliderAction();
    }

    /// <summary>Called when the collider was switched off.</summary>
    protected virtual void ClearColliderAction() { }

    public bool InRange(Vector2 position, int receiveRange) => RangeData.InRange(position, receiveRange);
    public bool InRange(FieldObject other) => InRange(other.GetPosition(), other.ReceiveRange);

    /// <param name="angle">In degrees.</param>
    public void SetRangeAngle(int angle) => RangeData.SetAngle(angle);

    /// <summary>Sets a callback for everybody who comes within reach; null removes it.</summary>
    public void SetActionEnter(Action<BattleObject>? actionEnter)
    {
        m_actionEnter = actionEnter;
        m_enterInRangeTarget.Clear();
    }

    /// <summary>Calls back for everybody who has come within reach since the last call.</summary>
    public void EnterAction()
    {
        if (m_actionEnter is null) return;

        // The callback may remove itself, or move somebody out of reach.
        for (int i = 0; i < TargetObjects.Count; i++)
            if (!m_enterInRangeTarget.Contains(TargetObjects[i])) m_actionEnter?.Invoke(TargetObjects[i]);
        m_enterInRangeTarget.Clear();
        m_enterInRangeTarget.AddRange(TargetObjects);
    }
}
