namespace kvo.battle;

/// <summary>Strikes as hard as its owner is strong.</summary>
public sealed class TalentActionDirectAttackPower() : TalentActionDirectAttackBase(radiusRow: 3)
{
    protected override int? GetPower(BattleObject? owner, BattleObject target) => owner?.Power * GetParam(0) / 100;
}
