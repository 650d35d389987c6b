/*
 * Queues a late function, which sets the weather from the row's parameters after ActExecute has
 * returned.
 */
namespace kvo.battle;

/// <summary>Changes the weather.</summary>
[TalentKind(TalentDefine.Type.ChangeWeather)]
public sealed class TalentActionChangeWeather : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call) => AddLateFunction(call.Battle);

    /// <summary>
    /// A row too short to hold parameter 2 passes a duration of -1.
    /// </summary>
    protected override void ExecuteLateFunction(GameSystem battle) => battle.WeatherManager.SetWeather(
        (ExtraDefine.Weather)GetParam(0), GetParam(1), duration: IsParamLengthOver(2)
            ? GetParam(2) : -1, priority: GetParam(3));
}
