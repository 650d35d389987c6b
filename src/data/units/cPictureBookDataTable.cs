/*
 * Binds IdTable to the picture book texts and adds no members of its own.
 */
namespace kvo.database;

public sealed class cPictureBookDataTable : IdTable<cPictureBookData>;
