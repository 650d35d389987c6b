using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that bring others onto the field or add them to those that can be sent.</summary>
    static Dictionary<Type, Func<TalentAction>> Summons => new()
    {
        [Type.TokenOwner] = New<TalentActionTokenOwner>,
        [Type.TokenSummon] = New<TalentActionTokenSummon>,
        [Type.SummonPlayer] = New<TalentActionSummonPlayer>,
        [Type.SummonEnemy] = New<TalentActionSummonEnemy>,
        [Type.SummonSlave] = New<TalentActionSummonSlave>,
        [Type.ResurrectionSlave] = New<TalentActionResurrectionSlave>,
        [Type.TokenStockIncrease] = New<TalentActionTokenStockIncrease>,
        [Type.TokenStockRecovery] = New<TalentActionTokenStockRecovery>,
        [Type.AddBom] = New<TalentActionAddBom>,
        [Type.RemoveBom] = New<TalentActionRemoveBom>,
    };
}
