namespace kvo.battle;

/// <summary>
/// Gives a buff to its target, or to everybody in an area. A buff with a positive duration ends by itself, one with
/// the duration 0 ends with the talent, and one with a negative duration stays.
/// </summary>
public abstract class TalentActionAddBuff : TalentAction
{
    /// <summary>For an area, the condition is checked for each fighter in it.</summary>
    protected override bool IsConditionCheck => Range == TalentDefine.Range.Single;

    /// <summary>Buffs also act at a blow, at a death, and on a circle of the fighter's attribute.</summary>
    protected Activate GetBuffActivateTiming(Trigger trigger) => trigger switch
    {
        Trigger.Attack => Activate.BeforeCalcForAttacker,
        Trigger.Block => Activate.BeforeCalcForBlocker,
        Trigger.Sortie or Trigger.Dead or Trigger.SummonMatchAttribute => Activate.Instant,
        _ => base.GetActivateTiming(trigger),
    };

    /// <summary>The strength of the buff, with its text and effect.</summary>
    protected BuffParamData.Params CreateParams(int value) => new(BuffTiming, value, FlyText: 1);

    /// <summary>Gives the buff to the target in the talent's row, or to the area around it.</summary>
    protected void AddBuff(eBuffType buffType, in TalentCall call, BuffParamData.Params? param, int terminal) =>
        Place(call.Battle, CreateBuff(buffType, call, param, terminal), GetCenter(call), terminal, Range);

    /// <summary>Gives the buff to a single target.</summary>
    /// <param name="statusType">The condition to which the buff belongs: both end together.</param>
    protected void AddTargetBuff(
        eBuffType buffType, in TalentCall call, BattleObject target, BuffParamData.Params? param, int terminal,
        CharacterStatus.Type statusType = CharacterStatus.Type.None) =>
        Place(call.Battle, CreateBuff(buffType, call, param, terminal, statusType), target, terminal,
            TalentDefine.Range.Single);

    protected void AddTalentBuff(IReadOnlyList<Talent> talents, in TalentCall call, int terminal) =>
        Place(call.Battle, new BuffTalent(talents, terminal), GetCenter(call), terminal, Range);

    /// <summary>The fighter in the middle of the area; null for an area that covers the whole field.</summary>
    BattleObject? GetCenter(in TalentCall call) => Range == TalentDefine.Range.All ? null : GetTargetBattleObject(call);

    BuffBase CreateBuff(
        eBuffType buffType, in TalentCall call, BuffParamData.Params? param, int terminal,
        CharacterStatus.Type statusType = CharacterStatus.Type.None) =>
        buffType.CreateBuff(param, terminal, call.Owner, statusType);

    void Place(GameSystem battle, BuffBase buff, BattleObject? target, int terminal, TalentDefine.Range range)
    {
        bool endsWithTalent = terminal == 0;
        if (terminal < 0 || range != TalentDefine.Range.Single)
        {
            var condition = range == TalentDefine.Range.Single ? null : ActivateCondition;
            var area = new BuffArea(buff, condition, range, (target as Character)?.Data, target);
            battle.BuffManager.AddAreaBuff(area);
            if (endsWithTalent) EndWithTalent(battle, area);
        }
        else if (target is Character)
        {
            target.AddBuff(buff);
            if (endsWithTalent) EndWithTalent(target, buff);
        }
    }

    // This isn't a lambda, because one would allocate memory at the beginning of the method that contains it.
    void EndWithTalent(GameSystem battle, BuffArea area) =>
        DeactivateAction += () => battle.BuffManager.RemoveAreaBuff(area);

    void EndWithTalent(BattleObject target, BuffBase buff) => DeactivateAction += () => target.RemoveBuff(buff);
}
