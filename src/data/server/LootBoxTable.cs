/*
 * Holds the possible contents of loot boxes; rows with the same name belong to the same box.
 */
namespace kvo.database;

public sealed class LootBoxTable : DataTable<LootBoxPrize>;
