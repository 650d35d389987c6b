/*
 * Holds draw chances as PrizeRate rows, each marked with a table_id and a no.
 */
namespace kvo.database;

public sealed class PrizeRateTable : DataTable<PrizeRate>;
