namespace kvo.battle;

/// <summary>Whom an attack takes first.</summary>
public sealed class SortConfigManager(GameSystem battle)
{
    GameSystem Battle => battle;

    /// <summary>The same fighters in the order that the attack asks for; without such an order as they came.</summary>
    public List<BattleObject> SortTargetList(AttackData? attackData, IEnumerable<BattleObject> targets) => throw new NotImplementedException();
}
