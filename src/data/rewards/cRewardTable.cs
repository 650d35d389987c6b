/*
 * Lists rewards without chances; shop offers, loot boxes and stories all hold their contents this
 * way.
 */
namespace kvo.database;

public sealed class cRewardTable : cRewardTableBase<cReward>;
