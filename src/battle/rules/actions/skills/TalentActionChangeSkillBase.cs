namespace kvo.battle;

/// <summary>
/// Gives a unit another skill when the talent ends: each time, or only at the last of as many ends as the row says.
/// </summary>
public abstract class TalentActionChangeSkillBase : TalentAction
{
    protected internal sealed override int ParamRequiredCount => 1;

    protected abstract void Change(Player unit, int skillId);

    /// <summary>What the skill has become stays with the unit's record.</summary>
    protected abstract void Keep(Player unit);

    protected internal sealed override void ActExecute(in TalentCall call)
    {
        if (GetTargetBattleObject(call) is Player unit) DeactivateAction = () => End(unit);
    }

    void End(Player unit)
    {
        int endsLeft = GetParam(1);
        if (endsLeft > 1)
        {
            ChangeParam(1, 0, endsLeft - 1);
            Keep(unit);
        }
        else
        {
            Change(unit, GetParam(0));
        }
    }
}
