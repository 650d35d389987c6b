/*
 * Finds by id the abilities that can be restricted to certain units.
 */
namespace kvo.database;

public sealed class cAttachAbilityDataTable : IdTable<cAttachAbilityData>;
