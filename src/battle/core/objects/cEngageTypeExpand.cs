namespace kvo.battle;

public static class cEngageTypeExpand
{
    /// <summary>
    /// Somebody who aims at <paramref name="attacker"/> can hit whoever is reached as <paramref name="receiver"/>.
    /// </summary>
    public static bool IsAttackable(this eEngageType attacker, eEngageType receiver) => (attacker, receiver) switch
    {
        (eEngageType.None, _) or (_, eEngageType.None) => false,
        (eEngageType.Ground or eEngageType.Block, eEngageType.Fly) => false,
        (eEngageType.Fly, eEngageType.Ground) => false,
        _ => true,
    };
}
