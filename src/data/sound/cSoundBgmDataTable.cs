/*
 * Holds the pieces of music as cSoundBgmData rows, with the behaviour of IdTable.
 */
namespace kvo.database;

public sealed class cSoundBgmDataTable : IdTable<cSoundBgmData>;
