/*
 * Binds the gallery pictures to IdTable; grouping by date isn't done here.
 */
namespace kvo.database;

public sealed class cGalleryDataTable : IdTable<cGalleryData>;
