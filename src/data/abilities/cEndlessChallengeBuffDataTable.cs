/*
 * Finds by id how enemies grow in battles without end.
 */
namespace kvo.database;

public sealed class cEndlessChallengeBuffDataTable : IdTable<cChallengeBuffData>;
