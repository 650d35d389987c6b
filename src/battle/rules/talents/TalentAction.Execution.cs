namespace kvo.battle;

/// <summary>Runs a talent and undoes its effect.</summary>
public abstract partial class TalentAction
{
    /// <summary>Undoes the effect, once, when the talent ends. A new action replaces the previous one.</summary>
    protected Action? DeactivateAction { get; set; }

    /// <summary>
    /// Whether its condition is true. Like <see cref="InvokingCondition.Test(BattleObject)"/>, this has no
    /// consequences.
    /// </summary>
    public bool TestActivateCondition(in TalentCall call)
    {
        var target = GetConditionTarget(call);
        return ActivateCondition.Test(call.Battle, target, target?.Data);
    }

    internal void SetOwnerData(BattleObject? owner, CharacterDataBase? data) =>
        ActivateCondition.SetOwnerData(owner, data);

    /// <summary>Runs the talent. False when its condition or its limit forbids it.</summary>
    /// <param name="activateCount">How often it has acted already.</param>
    internal bool Execute(in TalentCall call, int activateCount)
    {
        if (IsConditionCheck && !CheckActivateCondition(call)) return false;
        if (ActivateCondition.IsLimitReached(activateCount)) return false;

        ActExecute(call);
        return true;
    }

    /// <summary>Runs the talent only for its answer, without using up conditions or limits.</summary>
    internal void Ask(in TalentCall call, int activateCount)
    {
        if ((!IsConditionCheck || TestActivateCondition(call)) && !ActivateCondition.IsLimitReached(activateCount))
            ActExecute(call);
    }

    internal void Deactivate()
    {
        DeactivateAction?.Invoke();
        DeactivateAction = null;
    }

    bool CheckActivateCondition(in TalentCall call)
    {
        var target = GetConditionTarget(call);
        return ActivateCondition.Check(call.Battle, target, target?.Data);
    }

    /// <summary>The fighter for whom the condition is checked: the guest, unless the row means the owner.</summary>
    BattleObject? GetConditionTarget(in TalentCall call) =>
        ActivateCondition.HasOwnerCondition ? call.Owner : call.Guest;
}
