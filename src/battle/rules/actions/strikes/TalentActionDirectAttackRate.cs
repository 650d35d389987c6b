/*
 * Uses maximum life if parameter 3 is 1, otherwise current life. Fractions are dropped: 15 percent
 * of 250 gives 37.
 */
namespace kvo.battle;

/// <summary>Takes a percentage of everybody's life.</summary>
[TalentKind(TalentDefine.Type.DirectAttackRate)]
public sealed class TalentActionDirectAttackRate() : TalentActionDirectAttackBase(radiusRow: 4)
{
    protected override int? GetPower(BattleObject? owner, BattleObject target) =>
        GetParam(0) * (GetParam(3) == 1 ? target.MaxLife : target.Life) / 100;
}
