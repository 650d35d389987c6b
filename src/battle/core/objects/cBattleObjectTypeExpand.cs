namespace kvo.battle;

public static class cBattleObjectTypeExpand
{
    // Enum.HasFlag allocates memory until the compiler has optimised its caller, which takes most of a battle.
    public static bool Has(this eBattleObjectType type, eBattleObjectType flag) => (type & flag) != 0;

    public static bool IsFriend(this eBattleObjectType mine, eBattleObjectType other)
    {
        if ((mine & eBattleObjectType.Player) != 0) return (other & eBattleObjectType.Player) != 0;

        return (mine & eBattleObjectType.Enemy) != 0 && (other & eBattleObjectType.Enemy) != 0;
    }

    public static eBattleObjectType GetOpponentGroup(this eBattleObjectType type) =>
        type.IsFriend(eBattleObjectType.Player) ? eBattleObjectType.Enemy : eBattleObjectType.Player;
}
