/*
 * Binds the login sheets to IdTable; their days are in cLoginBonusCellTable.
 */
namespace kvo.database;

public sealed class cLoginBonusTable : IdTable<cLoginBonus>;
