using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that tell or show the player something.</summary>
    static Dictionary<Type, Func<TalentAction>> Scenes => new()
    {
        [Type.ScrollMapByPoint] = New<TalentActionScrollMapByPoint>,
        [Type.ScrollMapByPosition] = New<TalentActionScrollMapByPosition>,
        [Type.WaitGame] = New<TalentActionWaitGame>,
        [Type.ZoomMap] = New<TalentActionZoomMap>,
        [Type.CallTalkEvent] = New<TalentActionCallTalkEvent>,
        [Type.PopupGameWindow] = New<TalentActionPopupGameWindow>,
        [Type.ScrollMapReturn] = New<TalentActionScrollMapReturn>,
        [Type.ScrollMapByThisPoint] = New<TalentActionScrollMapByThisPoint>,
        [Type.PlayEffectByPosition] = New<TalentActionPlayEffectByPosition>,
        [Type.PlayEffectByPoint] = New<TalentActionPlayEffectByPoint>,
        [Type.PlayEffectByCharacter] = New<TalentActionPlayCharacterEffect>,
        [Type.ChangeEnemyMotion] = New<TalentActionChangeEnemyMotion>,
        [Type.ChangePlayerMotion] = New<TalentActionChangePlayerMotion>,
        [Type.ChangeUnitLookAt] = New<TalentActionChangeUnitLookAt>,
        [Type.OpenHelpWindow] = New<TalentActionOpenHelpWindow>,
        [Type.TutorialButtonCoverEnable] = New<TalentActionTutorialButtonCoverEnable>,
        [Type.TutorialButtonCoverDisable] = New<TalentActionTutorialButtonCoverDisable>,
    };
}
