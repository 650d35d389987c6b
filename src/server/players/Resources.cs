using kvo.database;

namespace kvo.server.players;

/// <summary>The ids of things between server and client, such as "wallet.point.gold" or "unit.16".</summary>
public static class Resources
{
    public const string Gold = "wallet.point.gold";
    public const string FriendPoints = "wallet.point.friend_pt";
    public const string Seeds = "wallet.point.unit_pt";

    /// <summary>A price in stones. Free stones are used before paid ones.</summary>
    public const string Stone = "wallet.point.stone";
    public const string FreeStone = "wallet.point.free_coin";
    public const string PaidStone = "wallet.point.paid_coin";

    /// <summary>The name of an ability in the bag.</summary>
    public static string Ability(int id) => $"skill.attachable.{id}";

    public static string Id(string category, string name) => category switch
    {
        "item" => name,
        "equip" => $"item.equip.{name}",
        "unit" or "bom" => $"{category}.{name}",
        "skill" or "attachable" => $"skill.attachable.{name}",
        _ => $"wallet.{category}.{name}",
    };

    public static string Id(this cReward reward) => Id(reward.Category, reward.Name);

    /// <summary>The number at the end of the id of a card or an ability.</summary>
    public static int NumberOf(string rid) =>
        int.TryParse(rid.AsSpan(rid.LastIndexOf('.') + 1), out int number) ? number : 0;
}
