using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that change the skills and abilities of somebody.</summary>
    static Dictionary<Type, Func<TalentAction>> Skills => new()
    {
        [Type.ModeChange] = New<TalentActionModeChange>,
        [Type.ChangeSkill] = New<TalentActionChangeSkill>,
        [Type.ChangeSpecialSkill] = New<TalentActionChangeSpecialSkill>,
        [Type.SetCharacterSpecialAction] = New<TalentActionSetCharacterSpecialAction>,
        [Type.SkillWaitTimeShortening] = New<TalentActionSkillWaitTimeShortening>,
        [Type.MoveFlyBan] = New<TalentActionMoveFlyBan>,
        [Type.MovableSkill] = New<TalentActionMovableSkill>,
    };
}
