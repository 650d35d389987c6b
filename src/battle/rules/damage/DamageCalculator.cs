namespace kvo.battle;

/// <summary>One hit, or one healing, on its way: who does it to whom, how strong it is, and the talents that take part.</summary>
public sealed partial class DamageCalculator
{
    public const string PoisonCause = "毒ダメージ";

    /// <summary>By an attacker, with his present power, attribute and way of hitting.</summary>
    /// <param name="blocker">Null for one that is aimed later, by <see cref="AddBlocker"/>.</param>
    /// <param name="abilities">Further ones whose talents take part.</param>
    /// <param name="draw">The number is shown.</param>
    public DamageCalculator(BattleObject? attacker, BattleObject? blocker, IReadOnlyList<Ability>? abilities = null, bool draw = true) =>
        throw new NotImplementedException();

    /// <summary>Without an attacker, for a cause such as poison.</summary>
    public DamageCalculator(string cause, int damage, AttributeData? attribute, BattleObject blocker, eDamageCalcType type, bool draw = true) =>
        throw new NotImplementedException();

    public BattleObject? Attacker => throw new NotImplementedException();
    public BattleObject? Blocker => throw new NotImplementedException();
    public eDamageCalcType HitType => throw new NotImplementedException();

    /// <summary>Its attacker hits in another way by now.</summary>
    public bool IsHitTypeChanged => throw new NotImplementedException();

    /// <summary>The same hit at somebody else; the talents of the attacker are shared.</summary>
    public DamageCalculator AddBlocker(BattleObject? blocker) => throw new NotImplementedException();

    public void SetPower(int power) => throw new NotImplementedException();

    /// <summary>Percent on top; 0 for none.</summary>
    public void SetCritical(int percent) => throw new NotImplementedException();
    public void SetHitType(eDamageCalcType type) => throw new NotImplementedException();
    public void SetDrawDamage(bool draw) => throw new NotImplementedException();

    /// <summary>The effect that the one who is hit shows; the hit waits for it. An unknown one changes nothing.</summary>
    public void SetEffect(int effectId) => throw new NotImplementedException();
    public void SetEffect(string effectName) => throw new NotImplementedException();
}
