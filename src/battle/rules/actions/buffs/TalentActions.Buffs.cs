using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that make somebody stronger, weaker or immune.</summary>
    static Dictionary<Type, Func<TalentAction>> Buffs => new()
    {
        [Type.AddTalent] = New<TalentActionAddTalent>,
        [Type.ResistWeather] = New<TalentActionResistWeather>,
        [Type.FinishedParalyze] = New<TalentActionFinishedParalyze>,
        [Type.AddDownData] = New<TalentActionAddDownData>,
        [Type.ChangeMatchAttributeBuff] = New<TalentActionChangeMatchAttributeBuff>,
        [Type.Immortal] = New<TalentActionImmortal>,
        [Type.AddBarrier] = New<TalentActionAddBarrier>,
        [Type.ActingInvincible] = New<TalentActionActingInvincible>,
    };
}
