namespace kvo.battle;

/// <summary>Gives a unit another skill when the talent ends. The row says after how many times.</summary>
public abstract class TalentActionChangeSkillBase : TalentAction
{
    protected internal sealed override int ParamRequiredCount => 1;

    protected abstract void Change(Player unit, int skillId);

    protected internal sealed override void ActExecute(in TalentCall call)
    {
        if (GetTargetBattleObject(call) is Player unit) DeactivateAction = () => End(unit);
    }

    void End(Player unit)
    {
        int endsLeft = GetParam(1);
        if (endsLeft > 1) ChangeParam(1, 0, endsLeft - 1);
        else Change(unit, GetParam(0));
    }
}
