namespace kvo.battle;

/// <summary>Strikes everybody equally hard.</summary>
public sealed class TalentActionDirectAttackActual() : TalentActionDirectAttackBase(radiusRow: 3)
{
    protected override int? GetPower(BattleObject? owner, BattleObject target) => GetParam(0);
}
