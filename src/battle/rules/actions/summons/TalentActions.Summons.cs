using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>What brings others onto the field or among those who wait.</summary>
    static Dictionary<Type, Func<TalentAction>> Summons => new()
    {
        [Type.TokenSummon] = New<TalentActionTokenSummon>,
        [Type.SummonPlayer] = New<TalentActionSummonPlayer>,
        [Type.SummonEnemy] = New<TalentActionSummonEnemy>,
        [Type.SummonSlave] = New<TalentActionSummonSlave>,
        [Type.ResurrectionSlave] = New<TalentActionResurrectionSlave>,
        [Type.AddBom] = New<TalentActionAddBom>,
    };
}
