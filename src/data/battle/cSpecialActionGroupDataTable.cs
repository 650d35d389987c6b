/*
 * Holds the sequences of special actions, each row being one whole group.
 */
namespace kvo.database;

public sealed class cSpecialActionGroupDataTable : IdTable<cSpecialActionGroupData>;
