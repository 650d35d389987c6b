namespace kvo.battle;

/// <summary>What several kinds of talents do.</summary>
public abstract partial class TalentAction
{
    /// <summary>The characters among those whom it acts on: a token has no conditions.</summary>
    protected IEnumerable<Character> GetTargetCharacters(in TalentCall call) =>
        GetTargetBattleObjectList(call, 0).OfType<Character>();

    /// <summary>A chance that only some rows have: without it, it always acts and draws nothing.</summary>
    protected bool IsActivatedByOptionalChance(GameSystem battle, int index) =>
        !IsParamLengthOver(index) || IsActivationRandomAbility(battle, GetParam(index));

    protected static bool IsHealBan(BattleObject target) => target is Character { Status.IsHealBan: true };

    /// <summary>An effect that the rules know by its name; nothing is seen when the content has none.</summary>
    protected static void ShowEffect(GameSystem battle, string effectName, Vector2 place)
    {
        if (battle.Setup.Tables.EffectInfoTable.GetData(effectName) is { } row)
            battle.Stage.Effect(row.effectId, null, place);
    }

    /// <param name="cause">What the statistics of a battle name it.</param>
    protected static void QueueHeal(BattleObject target, int amount, string cause) =>
        target.Battle.DamageCalcManager.Add(new(cause, amount, null, target, eDamageCalcType.Heal));
}
