namespace kvo.battle;

/// <summary>
/// A fighter that can walk: it waits, walks, attacks, falls, and may come back. Its present action is a state
/// (Character.ActionState.cs); derived classes define what happens in each state.
/// </summary>
public abstract partial class Character : BattleObject
{
    /// <summary>Numbers that special actions set, for conditions of talents.</summary>
    readonly List<int> m_extraConditionIndices = [];

    protected Character(GameSystem battle) : base(battle)
    {
        m_endMotionCall = () => m_isEndMotion = true;
        m_endSpecialMotionCall = EndSpecialMotion;
    }

    public Barrier Barrier { get; } = new();

    public override bool IsLifeChangeEnable =>
        m_actionState is not (CharacterState.Type.BlowOff or CharacterState.Type.Lost);
    public override bool IsMoving => m_actionState == CharacterState.Type.Move;
    public override bool IsBlocking => AttackData.IsBlocking;

    public IReadOnlyList<int> GetExtraConditionIndices() => m_extraConditionIndices;

    public void AddExtraConditionIndex(int index)
    {
        if (!m_extraConditionIndices.Contains(index)) m_extraConditionIndices.Add(index);
    }

    public void RemoveExtraConditionIndex(int index) => m_extraConditionIndices.Remove(index);

    protected override void LateSetup(CreateElementBaseData data)
    {
        LifePoint.SetMaxPoint(Data.Life);
        LifePoint.SetPercent(100);
        m_moveSpeed = m_oldMoveSpeed = Data.MoveSpeed;
        ReceiveRange = Data.ReceiveRange;
        FightAgain();

        SetupAbility();
        SetupStatus();

        FloatingPosition = new(0, Data.AirFloating);
        InGameObjectData.SetupObject(Battle.Setup.Figures.Find(Data), Data.DrawSize, Data.LookReversed);
        SetupAttackData(CreateAttackData(), SetupAttackMotion());
        SetupActionState();
    }

    /// <summary>Called in every step while it fights.</summary>
    protected override void LateAction()
    {
        if (!UpdateLifeTime()) return;

        Regenerate();
        if (!IsDead && Status.IsValid(CharacterStatus.Type.TimeStop)) return;

        if (!Status.IsPause) UpdateMotion();
        EnterAction();
        ActionUpdate();
        UpdateActionState();
    }

    /// <summary>Called in every step before the state's own action.</summary>
    protected virtual void ActionUpdate() { }
}
