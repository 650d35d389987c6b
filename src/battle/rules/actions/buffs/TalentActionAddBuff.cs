namespace kvo.battle;

/// <summary>
/// Puts a buff on somebody, or over an area around him. A buff that counts down ends by itself, one with the duration 0
/// ends with the talent, and one below 0 stays.
/// </summary>
public abstract class TalentActionAddBuff : TalentAction
{
    /// <summary>An area asks the condition for each fighter in it.</summary>
    protected override bool IsConditionCheck => Range == TalentDefine.Range.Single;

    /// <summary>Buffs also act at a blow, at a death and on a circle of their own attribute.</summary>
    protected Activate GetBuffActivateTiming(Trigger trigger) => trigger switch
    {
        Trigger.Attack => Activate.BeforeCalcForAttacker,
        Trigger.Block => Activate.BeforeCalcForBlocker,
        Trigger.Sortie or Trigger.Dead or Trigger.SummonMatchAttribute => Activate.Instant,
        _ => base.GetActivateTiming(trigger),
    };

    /// <summary>So strong, and told in words.</summary>
    protected BuffParamData.Params CreateParams(int value) => new(BuffTiming, value, FlyText: 1);

    /// <summary>On whom the talent's row names, or around him.</summary>
    protected void AddBuff(eBuffType buffType, in TalentCall call, BuffParamData.Params? param, int terminal) =>
        Place(call.Battle, CreateBuff(buffType, call, param, terminal), GetCenter(call), terminal, Range);

    /// <summary>On this one alone.</summary>
    /// <param name="statusType">The condition that it comes with, and ends with.</param>
    protected void AddTargetBuff(
        eBuffType buffType, in TalentCall call, BattleObject target, BuffParamData.Params? param, int terminal,
        CharacterStatus.Type statusType = CharacterStatus.Type.None) =>
        Place(call.Battle, CreateBuff(buffType, call, param, terminal, statusType), target, terminal,
            TalentDefine.Range.Single);

    protected void AddTalentBuff(IReadOnlyList<Talent> talents, in TalentCall call, int terminal) =>
        Place(call.Battle, new BuffTalent(talents, terminal), GetCenter(call), terminal, Range);

    /// <summary>What everybody on the field has lies around nobody.</summary>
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

    // Methods of their own: a lambda costs memory as soon as the method begins in which it stands.
    void EndWithTalent(GameSystem battle, BuffArea area) =>
        DeactivateAction += () => battle.BuffManager.RemoveAreaBuff(area);

    void EndWithTalent(BattleObject target, BuffBase buff) => DeactivateAction += () => target.RemoveBuff(buff);
}
