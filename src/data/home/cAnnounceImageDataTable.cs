/*
 * Binds the cover pictures to IdTable, from which all behaviour is inherited.
 */
namespace kvo.database;

public sealed class cAnnounceImageDataTable : IdTable<cAnnounceImageData>;
