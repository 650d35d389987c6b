namespace kvo.battle;

public static class cEngageTypeExpand
{
    /// <summary>
    /// Whether somebody with attack type <paramref name="attacker"/> can hit somebody of type <paramref
    /// name="receiver"/>.
    /// </summary>
    public static bool IsAttackable(this eEngageType attacker, eEngageType receiver) => (attacker, receiver) switch
    {
        (eEngageType.None, _) or (_, eEngageType.None) => false,
        (eEngageType.Ground or eEngageType.Block, eEngageType.Fly) => false,
        (eEngageType.Fly, eEngageType.Ground) => false,
        _ => true,
    };
}
