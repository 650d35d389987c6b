/*
 * Holds the bingo campaigns, with its lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class cBingoTable : IdTable<cBingoData>;
