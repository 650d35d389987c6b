namespace kvo.battle;

/// <summary>Moves out of the ordinary, one alone or several after each other.</summary>
public abstract partial class Character
{
    readonly SpecialAction m_specialAction = new();
    SpecialAction.AllocateData? m_specialActionAllocateData;
    cSpecialActionGroupData? m_specialActionGroupData;
    int m_specialActionGroupStep;

    /// <summary>For whoever shows where it will fall.</summary>
    public SpecialAction SpecialAction => m_specialAction;

    /// <summary>He does it as soon as he waits or walks.</summary>
    /// <param name="groupId">Above 0: those that follow.</param>
    public void AllocateSpecialActionData(int actionId, int groupId, int[]? parameters)
    {
        m_specialActionAllocateData = new(actionId, parameters);
        if (groupId <= 0) return;

        m_specialActionGroupData = Data.Tables.SpecialActions.GetSpecialActionGroupData(groupId);
        m_specialActionGroupStep = 0;
    }

    public bool IsCanSpecialAction(int actionId) => m_specialAction.IsCanAction(this, actionId);

    void AllocateSpecialAction(CharacterState.Data state)
    {
        if (m_specialActionAllocateData is null || !state.specialActionAllocatePossible) return;

        m_specialAction.Allocate(this, m_specialActionAllocateData);
        m_specialActionAllocateData = null;
    }

    /// <summary>The next one of the group that he can do.</summary>
    void PrepareNextSpecialAction()
    {
        m_specialAction.Deallocate();
        while (m_specialActionGroupData is { } group && !group.IsFinish(m_specialActionGroupStep))
        {
            var next = group.GetGroupParam(m_specialActionGroupStep++);
            if (next is null || !IsCanSpecialAction(next.specialActionId)) continue;

            AllocateSpecialActionData(next.specialActionId, 0, next.specialActionParams);
            return;
        }
        m_specialActionGroupData = null;
        m_specialActionGroupStep = 0;
    }

    void UpdateSpecialWait()
    {
        m_specialAction.ActionWait();
        if (!m_specialAction.IsActionReady) return;

        if (IsCanSpecialAction(m_specialAction.ActionId))
        {
            ChangeState(CharacterState.Type.Special);
            return;
        }
        m_specialActionGroupStep++;
        PrepareNextSpecialAction();
        ChangeState(CharacterState.Type.Wait);
    }
}
