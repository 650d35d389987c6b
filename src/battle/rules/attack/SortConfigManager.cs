namespace kvo.battle;

/// <summary>Whom an attack takes first.</summary>
public static class SortConfigManager
{
    /// <summary>
    /// The same objects in the order that the attack's configuration asks for; equal ones keep theirs. It is worked out
    /// when the answer is read, and again at each further reading.
    /// </summary>
    public static IEnumerable<BattleObject> SortTargetList(AttackData? attackData, IEnumerable<BattleObject> targets) =>
        throw new NotImplementedException();
}
