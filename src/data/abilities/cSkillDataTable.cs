/*
 * Finds skills by id, scanning the rows in their written order.
 */
namespace kvo.database;

public sealed class cSkillDataTable : IdTable<cSkillData>;
