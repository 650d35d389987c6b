using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that change the map, the time and the end of a battle.</summary>
    static Dictionary<Type, Func<TalentAction>> Map => new()
    {
        [Type.ChangeHideSummonPoint] = New<TalentActionChangeHideSummonPoint>,
        [Type.AddSummonPointEdge] = New<TalentActionAddSummonPointEdge>,
        [Type.SetShrinkFlag] = New<TalentActionSetShrinkFlag>,
        [Type.SuddenlyWin] = New<TalentActionSuddenlyWin>,
        [Type.SuddenlyLose] = New<TalentActionSuddenlyLose>,
        [Type.OpenEntryGroup] = New<TalentActionOpenEntryGroup>,
        [Type.AppOmen] = New<TalentActionAppOmen>,
        [Type.ChangeWeather] = New<TalentActionChangeWeather>,
        [Type.StartPhase] = New<TalentActionStartPhase>,
        [Type.SetTimeLimitWin] = New<TalentActionSetTimeLimitWin>,
        [Type.SetTimeLimitLose] = New<TalentActionSetTimeLimitLose>,
        [Type.CloseEntryGroup] = New<TalentActionCloseEntryGroup>,
        [Type.PlayerRouteHide] = New<TalentActionPlayerRouteHide>,
        [Type.PlacementObjectHide] = New<TalentActionSetEnablePlacementObject>,
    };
}
