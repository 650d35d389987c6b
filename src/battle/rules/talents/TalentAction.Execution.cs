namespace kvo.battle;

/// <summary>Acting, and undoing it.</summary>
public abstract partial class TalentAction
{
    /// <summary>
    /// Undoes what it has done, once, when the talent ends. A new one takes the place of the one before.
    /// </summary>
    protected Action? DeactivateAction { get; set; }

    /// <summary>
    /// Whether it accepts them. Like <see cref="InvokingCondition.Test(BattleObject)"/> it only looks.
    /// </summary>
    public bool TestActivateCondition(in TalentCall call)
    {
        var target = GetConditionTarget(call);
        return ActivateCondition.Test(call.Battle, target, target?.Data);
    }

    internal void SetOwnerData(BattleObject? owner, CharacterDataBase? data) =>
        ActivateCondition.SetOwnerData(owner, data);

    /// <summary>False when its condition or its limit forbids it.</summary>
    /// <param name="activateCount">How often it has acted already.</param>
    internal bool Execute(in TalentCall call, int activateCount)
    {
        if (IsConditionCheck && !CheckActivateCondition(call)) return false;
        if (ActivateCondition.IsLimitReached(activateCount)) return false;

        ActExecute(call);
        return true;
    }

    /// <summary>The same to know what it would answer: it uses up neither conditions nor limits.</summary>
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

    /// <summary>The guest, unless the row says that it means the owner.</summary>
    BattleObject? GetConditionTarget(in TalentCall call) =>
        ActivateCondition.HasOwnerCondition ? call.Owner : call.Guest;
}
