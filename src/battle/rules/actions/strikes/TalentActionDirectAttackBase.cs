namespace kvo.battle;

/// <param name="radiusRow">The row of numbers that contains the radius around the owner.</param>
public abstract class TalentActionDirectAttackBase(int radiusRow) : TalentActionDirectBase
{
    public override int ExtraEffectIndex => GetParam(2);
    public override int GetRadius(BattleTables tables) => GetParam(radiusRow);

    /// <summary>The strength of the blow; null when it can't hurt this target.</summary>
    protected abstract int? GetPower(BattleObject? owner, BattleObject target);

    protected internal override void ActExecute(in TalentCall call)
    {
        foreach (var target in GetTargetBattleObjectList(call, GetParam(radiusRow)))
        {
            if (GetPower(call.Owner, target) is not { } power) continue;

            var hit = new DamageCalculator("直接攻撃", power, null, target, (eDamageCalcType)GetParam(1));
            hit.SetEffect(GetParam(2), call.Owner);
            call.Battle.DamageCalcManager.Add(hit);
        }
    }
}
