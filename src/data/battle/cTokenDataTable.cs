/*
 * Holds the tokens that units can put down, with lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class cTokenDataTable : IdTable<cTokenData>;
