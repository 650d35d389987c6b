/*
 * Finds abilities by id with the inherited GetData, which returns null for unknown ids.
 */
namespace kvo.database;

public sealed class cAbilityDataTable : IdTable<cAbilityData>;
