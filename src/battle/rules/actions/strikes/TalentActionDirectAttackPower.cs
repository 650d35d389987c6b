/*
 * Takes a percentage of the owner's Power in whole numbers: 250 at 30 gives 75. Without an owner
 * the result is null, and the base skips the target.
 */
namespace kvo.battle;

/// <summary>Hurts everybody by the owner's power.</summary>
[TalentKind(TalentDefine.Type.DirectAttackPower)]
public sealed class TalentActionDirectAttackPower() : TalentActionDirectAttackBase(radiusRow: 3)
{
    protected override int? GetPower(BattleObject? owner, BattleObject target) => owner?.Power * GetParam(0) / 100;
}
