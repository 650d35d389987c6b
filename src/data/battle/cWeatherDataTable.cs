/*
 * Holds the kinds of weather, with its lookups inherited from IdTable.
 */
namespace kvo.database;

public sealed class cWeatherDataTable : IdTable<cWeatherData>;
