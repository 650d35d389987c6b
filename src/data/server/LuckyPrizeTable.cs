/*
 * Holds the extras that banner units may bring, as LuckyPrize rows marked with an enclosure_id.
 */
namespace kvo.database;

public sealed class LuckyPrizeTable : DataTable<LuckyPrize>;
