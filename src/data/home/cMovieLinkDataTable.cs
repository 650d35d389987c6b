/*
 * Binds the film links to IdTable, from which all behaviour is inherited.
 */
namespace kvo.database;

public sealed class cMovieLinkDataTable : IdTable<cMovieLinkData>;
