/*
 * Binds IdTable to the home countries, which are looked up by row id.
 */
namespace kvo.database;

public sealed class cCountryDataTable : IdTable<cCountryData>;
