namespace kvo.battle;

/// <summary>Hurts everybody by the same amount.</summary>
[TalentKind(TalentDefine.Type.DirectAttackActual)]
public sealed class TalentActionDirectAttackActual() : TalentActionDirectAttackBase(radiusRow: 3)
{
    protected override int? GetPower(BattleObject? owner, BattleObject target) => GetParam(0);
}
