namespace kvo.battle;

public static class cBattleObjectTypeExpand
{
    public static bool IsFriend(this eBattleObjectType mine, eBattleObjectType other)
    {
        if (mine.HasFlag(eBattleObjectType.Player)) return other.HasFlag(eBattleObjectType.Player);

        return mine.HasFlag(eBattleObjectType.Enemy) && other.HasFlag(eBattleObjectType.Enemy);
    }

    public static eBattleObjectType GetOpponentGroup(this eBattleObjectType type) =>
        type.IsFriend(eBattleObjectType.Player) ? eBattleObjectType.Enemy : eBattleObjectType.Player;
}
