/*
 * Answers a weather check through the option: if the weather there equals parameter 0, it adds 1
 * to the Result entry, and otherwise leaves the entry alone.
 */
namespace kvo.battle;

/// <summary>Makes the owner immune to one kind of weather.</summary>
[TalentKind(TalentDefine.Type.ResistWeather)]
public sealed class TalentActionResistWeather : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Trigger PassiveTriggerTiming => Trigger.CheckWeather;

    /// <summary>
    /// Both triggers lead to the weather check, not to an immediate effect.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.CheckWeather ? Activate.CheckWeather : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is { } option && option.GetData(TalentOption.ValueType.Weather) == GetParam(0))
            option.AddList(TalentOption.ValueType.Result, 1);
    }
}
