/*
 * Looks up the effect by parameter 0 and shows it on the call's target; a missing row or a target
 * that is not a Character ends it silently.
 */
namespace kvo.battle;

/// <summary>Shows an effect on a character.</summary>
[TalentKind(TalentDefine.Type.PlayEffectByCharacter)]
public sealed class TalentActionPlayCharacterEffect : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    public override int ExtraEffectIndex => GetParam(0);

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Dead or Trigger.Lost ? Activate.Instant : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.Setup.Tables.EffectInfoTable.GetDataFromEffectId(GetParam(0)) is not { } row) return;

        // Without parameter 1 the offset type is 1; the effect follows the target only if
        // parameter 2 is above 0.
        if (GetTargetBattleObject(call) is Character target)
            call.Battle.Stage.CharacterEffect(
                target, row.id, offsetType: IsParamLengthOver(1) ? GetParam(1) : 1, follows: GetParam(2) > 0);
    }
}
