/*
 * Computes an amount for each target in the radius and adds it to the damage manager as a
 * calculation of type Heal. Targets under a heal ban are left out.
 */
namespace kvo.battle;

/// <summary>Heals all its targets, by a number or by a percentage of the owner's or the target's values.</summary>
[TalentKind(TalentDefine.Type.DirectHeal)]
public sealed class TalentActionDirectHeal : TalentActionDirectBase
{
    public override int GetRadius(BattleTables tables) => GetParam(3);

    protected internal override void ActExecute(in TalentCall call)
    {
        foreach (var target in GetTargetBattleObjectList(call, GetParam(3)))
        {
            if (IsHealBan(target)) continue;

            var healing =
                new DamageCalculator("直接回復", CalcValue(call.Owner, target), null, target, eDamageCalcType.Heal);
            healing.SetEffect("ef_30002");
            call.Battle.DamageCalcManager.Add(healing);
        }
    }

    /// <summary>
    /// Parameter 1 picks the flat number or the value that the percentage applies to, and parameter
    /// 2 picks whose value it is: 0 for the owner, otherwise the target. Parameters 20, 1, 1 on a
    /// target with 1500 maximum life give 300. A missing owner or an unknown mode gives 0.
    /// </summary>
    int CalcValue(BattleObject? owner, BattleObject target)
    {
        var holder = GetParam(2) == 0 ? owner : target;
        return GetParam(1) switch
        {
            0 => GetParam(0),
            1 => GetParam(0) * (holder?.MaxLife ?? 0) / 100,
            2 => GetParam(0) * (holder?.Data.Power ?? 0) / 100,
            3 => GetParam(0) * (holder?.Data.Defense ?? 0) / 100,
            _ => 0,
        };
    }
}
