/*
 * Builds one set of buff values from the talent's row and gives it either to the talent's target
 * or area, or to each listed target separately. The call's option can raise the strength before
 * the buff is made. The duration in parameter 1 follows the rules of the base class.
 */
namespace kvo.battle;

/// <summary>Changes a value of the target. The number of the talent's kind is also the kind of the buff.</summary>
public sealed class TalentActionAddParamBuff : TalentActionAddBuff
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>
    /// Only a MissileFixed buff names a missile, in its value; -1 means none.
    /// </summary>
    public override int ExtraMissileIndex => ActionType == (int)eBuffType.MissileFixed ? GetParam(0) : -1;
    public override int ExtraEffectIndex => IsParamLengthOver(3) ? GetParam(3) : -1;

    protected override Activate GetActivateTiming(Trigger trigger) => GetBuffActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        var buffType = (eBuffType)ActionType;
        // Rows without this sub-parameter get 1, the same value as CreateParams uses.
        int flyText = IsParamSubLengthOver(3, 1) ? GetParam(3, 1) : 1;
        var param = new BuffParamData.Params(
            BuffTiming, GetValue(call.Option), (BuffParamData.ReferenceType)GetParam(2), GetParam(2, 1), GetParam(3),
            flyText);
        int terminal = GetParam(1);
        // A 1 here gives each target its own buff; otherwise the talent's range decides between
        // one target and an area.
        if (GetParam(0, 1) != 1)
        {
            AddBuff(buffType, call, param, terminal);
            return;
        }
        foreach (var target in GetTargetBattleObjectList(call, 0))
            AddTargetBuff(buffType, call, target, param, terminal);
    }

    /// <summary>The value, which other talents may have increased.</summary>
    int GetValue(TalentOption? option)
    {
        int value = GetParam(0);
        if (option is null) return value;

        // The base value has to be set before the result is read, which then includes what
        // TalentActionChangeMatchAttributeBuff added to the same entry.
        option.Set(TalentOption.ValueType.Buff, value);
        return option.GetResult(TalentOption.ValueType.Buff);
    }
}
