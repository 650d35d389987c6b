namespace kvo.battle;

/// <param name="radiusRow">Where the row says how far it reaches around the owner.</param>
public abstract class TalentActionDirectAttackBase(int radiusRow) : TalentActionDirectBase
{
    public override int ExtraEffectIndex => GetParam(2);

    /// <summary>Null when it can't strike.</summary>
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
