namespace kvo.battle;

/// <summary>A blast beside an attack. It spares those whom the attack hits already.</summary>
public sealed partial class SpecialAttack
{
    /// <summary>Null for an id that no row has.</summary>
    public static SpecialAttack? Create(int id, Character owner) => throw new NotImplementedException();

    public void AttackArea(IReadOnlyList<BattleObject> excluded) => throw new NotImplementedException();
}
