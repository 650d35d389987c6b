/*
 * Holds path replacements as cChangePathData rows, with the behaviour of IdTable.
 */
namespace kvo.database;

public sealed class cResourceChangePathRestricted : IdTable<cChangePathData>;
