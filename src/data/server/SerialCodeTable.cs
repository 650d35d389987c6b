/*
 * Holds the serial codes, each row with its campaign, uses per player and end date.
 */
namespace kvo.database;

public sealed class SerialCodeTable : DataTable<SerialCode>;
