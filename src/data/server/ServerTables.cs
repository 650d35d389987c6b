/*
 * Names the assets of the server's own tables and pairs each file name with the table type that
 * belongs to it.
 */
namespace kvo.database;

/// <summary>Tables that only the server has: chances and other things that players aren't told.</summary>
public static class ServerTables
{
    public const string FOLDER = "ServerData";

    public const string PRIZE_RATES = "prize_rates.asset";
    public const string LUCKY_PRIZES = "lucky_prizes.asset";
    public const string SUB_SKILL_WEIGHTS = "sub_skill_weights.asset";
    public const string LOOT_BOXES = "loot_boxes.asset";
    public const string SERIAL_CODES = "serial_codes.asset";

    /// <summary>
    /// A table needs both a constant above and an entry here, because code that walks this list
    /// sees only what is entered. The type must fit the rows in the asset.
    /// </summary>
    public static readonly IReadOnlyList<MasterDataTable> All =
    [
        new(PRIZE_RATES, typeof(PrizeRateTable)),
        new(LUCKY_PRIZES, typeof(LuckyPrizeTable)),
        new(SUB_SKILL_WEIGHTS, typeof(SubSkillWeightTable)),
        new(LOOT_BOXES, typeof(LootBoxTable)),
        new(SERIAL_CODES, typeof(SerialCodeTable)),
    ];
}
