/*
 * Binds the banners to IdTable and adds no lookup by location.
 */
namespace kvo.database;

public sealed class cBannerDataTable : IdTable<cBannerData>;
