namespace kvo.battle;

/// <summary>Helpers that several kinds of talents use.</summary>
public abstract partial class TalentAction
{
    /// <summary>The characters among the targets. Tokens have no conditions.</summary>
    protected IEnumerable<Character> GetTargetCharacters(in TalentCall call) =>
        GetTargetBattleObjectList(call, 0).OfType<Character>();

    /// <summary>
    /// Whether the talent acts. The chance is the second parameter of its row. Without one it always acts, and no
    /// random number is used.
    /// </summary>
    protected bool IsActivatedByOptionalChance(GameSystem battle) =>
        !IsParamLengthOver(1) || IsActivationRandomAbility(battle, GetParam(1));

    protected static bool IsHealBan(BattleObject target) => target is Character { Status.IsHealBan: true };

    /// <summary>Shows an effect by its name. Nothing happens if the content has none.</summary>
    protected static void ShowEffect(GameSystem battle, string effectName, Vector2 place)
    {
        if (battle.Setup.Tables.EffectInfoTable.GetData(effectName) is { } row)
            battle.Stage.Effect(row.id, null, place);
    }

    /// <param name="cause">The name for the battle's statistics.</param>
    protected static void QueueHeal(BattleObject target, int amount, string cause) =>
        target.Battle.DamageCalcManager.Add(new(cause, amount, null, target, eDamageCalcType.Heal));
}
