/*
 * Gives one row per lookup, and that row carries the unit's whole list of lines.
 */
namespace kvo.database;

public sealed class cEmoteDataTable : IdTable<cEmoteData>;
