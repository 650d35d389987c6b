namespace kvo.battle;

/// <summary>The special actions of a character, one alone or several in a row.</summary>
public abstract partial class Character
{
    readonly SpecialAction m_specialAction = new();
    SpecialAction.AllocateData? m_specialActionAllocateData;
    cSpecialActionGroupData? m_specialActionGroupData;
    int m_specialActionGroupStep;

    /// <summary>For views, which show where it will hit.</summary>
    public SpecialAction SpecialAction => m_specialAction;

    /// <summary>Requests a special action. It begins as soon as the character waits or walks.</summary>
    /// <param name="groupId">Above 0 for the group of the following ones.</param>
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

    /// <summary>Ends the present special action, and forgets those that were to follow.</summary>
    void EndSpecialActions()
    {
        m_specialAction.Deallocate();
        m_specialActionAllocateData = null;
        m_specialActionGroupData = null;
        m_specialActionGroupStep = 0;
    }

    /// <summary>Finds the next special action of the group that is possible.</summary>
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
